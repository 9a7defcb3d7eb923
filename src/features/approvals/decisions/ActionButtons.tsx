import { StyleSheet } from 'react-native';
import { SteadyButtons } from '@/ui/buttons/SteadyButtons';
import { DecisionButtons } from './DecisionButtons';
import { type ActionRequestsProps, useActionRequests } from './useActionRequests';

/** Stands at the foot of a drawer that shows a payment. */
export function ActionButtons(props: ActionRequestsProps) {
  return (
    <SteadyButtons ids={[props.dualApprovalId]} style={styles.foot}>
      <DecisionButtons {...useActionRequests(props)} />
    </SteadyButtons>
  );
}

const styles = StyleSheet.create({ foot: { paddingTop: 12 } });
