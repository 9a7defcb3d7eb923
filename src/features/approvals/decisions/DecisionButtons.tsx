import { StyleSheet, View } from 'react-native';
import { useL10n } from '@/l10n';
import { Button } from '@/ui/design-system';
import { useIsLargeText } from '@/ui/inputs/textScale';
import type { useActionRequests } from './useActionRequests';

interface DecisionButtonsProps extends ReturnType<typeof useActionRequests> {
  squashed?: boolean;
  /** Describes the payment in the buttons' accessibility labels, on screens with several payments. */
  payment?: string;
}

/** While one request is in flight, the other button is disabled. */
export function DecisionButtons({
  approveRequest,
  rejectRequest,
  approveLoading,
  rejectLoading,
  squashed,
  payment,
}: DecisionButtonsProps) {
  const { t } = useL10n();
  const isLarge = useIsLargeText();
  const rejectLabel = t('dual-approval-button-reject', 'Reject');
  const approveLabel = t('dual-approval-button-approve', 'Approve');
  const buttonStyle = isLarge ? undefined : styles.halfRow;
  return (
    <View style={[styles.buttons, isLarge && styles.stacked]}>
      <Button
        kind="error"
        label={rejectLabel}
        accessibilityLabel={payment && `${rejectLabel}: ${payment}`}
        squashed={squashed}
        loading={rejectLoading}
        disabled={approveLoading}
        onPress={rejectRequest}
        style={buttonStyle}
      />
      <Button
        kind="success"
        label={approveLabel}
        accessibilityLabel={payment && `${approveLabel}: ${payment}`}
        squashed={squashed}
        loading={approveLoading}
        disabled={rejectLoading}
        onPress={approveRequest}
        style={buttonStyle}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', gap: 8 },
  // At a large font size, the labels don't fit side by side.
  stacked: { flexDirection: 'column' },
  halfRow: { flex: 1 },
});
