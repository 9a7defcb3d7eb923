import { StyleSheet, View } from 'react-native';
import { useL10n } from '@/l10n';
import { Button } from '@/ui/design-system';
import type { useActionRequests } from './useActionRequests';

interface DecisionButtonsProps extends ReturnType<typeof useActionRequests> {
  squashed?: boolean;
}

/** No and yes. While one is on its way, nobody can say the other. */
export function DecisionButtons({
  approveRequest,
  rejectRequest,
  approveLoading,
  rejectLoading,
  squashed,
}: DecisionButtonsProps) {
  const { t } = useL10n();
  return (
    <View style={styles.row}>
      <Button
        kind="error"
        label={t('dual-approval-button-reject', 'Reject')}
        squashed={squashed}
        loading={rejectLoading}
        disabled={approveLoading}
        onPress={rejectRequest}
        style={styles.button}
      />
      <Button
        kind="success"
        label={t('dual-approval-button-approve', 'Approve')}
        squashed={squashed}
        loading={approveLoading}
        disabled={rejectLoading}
        onPress={approveRequest}
        style={styles.button}
      />
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', gap: 8 }, button: { flex: 1 } });
