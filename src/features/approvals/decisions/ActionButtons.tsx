/*
 * Shows the buttons for deciding on one payment, with both handlers and the area around them
 * wrapped in tap guards.
 */
import { StyleSheet } from 'react-native';
import { useSlowTapGuard } from '@/ui/taps/doubleTap';
import { EarlyTapGuard } from '@/ui/taps/EarlyTapGuard';
import { DecisionButtons } from './DecisionButtons';
import { type ActionRequestsProps, useActionRequests } from './useActionRequests';

export function ActionButtons(props: ActionRequestsProps) {
  // `progress` holds the loading flags of both requests, with which the buttons disable each
  // other.
  const { approveRequest, rejectRequest, ...progress } = useActionRequests(props);
  const approve = useSlowTapGuard(approveRequest);
  const reject = useSlowTapGuard(rejectRequest);
  return (
    <EarlyTapGuard place={props.dualApprovalId} style={styles.foot}>
      <DecisionButtons {...progress} approveRequest={approve} rejectRequest={reject} />
    </EarlyTapGuard>
  );
}

const styles = StyleSheet.create({ foot: { paddingTop: 12 } });
