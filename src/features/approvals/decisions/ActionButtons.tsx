import { StyleSheet } from 'react-native';
import { Settling } from '@/ui/taps/Settling';
import { useSlowTapGuard } from '@/ui/taps/useSlowTapGuard';
import { DecisionButtons } from './DecisionButtons';
import { type ActionRequestsProps, useActionRequests } from './useActionRequests';

/** Stands at the foot of a drawer that shows a payment. */
export function ActionButtons(props: ActionRequestsProps) {
  useSlowTapGuard();
  return (
    <Settling isDecision place={props.dualApprovalId} style={styles.foot}>
      <DecisionButtons {...useActionRequests(props)} />
    </Settling>
  );
}

const styles = StyleSheet.create({ foot: { paddingTop: 12 } });
