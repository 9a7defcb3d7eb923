import { StyleSheet, View } from 'react-native';
import { DecisionButtons } from './DecisionButtons';
import { type ActionRequestsProps, useActionRequests } from './useActionRequests';

/** Stands at the foot of a drawer that shows a payment. */
export function ActionButtons(props: ActionRequestsProps) {
  return (
    <View style={styles.foot}>
      <DecisionButtons {...useActionRequests(props)} />
    </View>
  );
}

const styles = StyleSheet.create({ foot: { paddingTop: 12 } });
