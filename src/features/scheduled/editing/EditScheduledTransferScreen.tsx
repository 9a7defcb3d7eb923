/*
 * Shows the shared transfer form filled with a scheduled transfer, and a delete button beside the
 * title. The container hook supplies the initial values, tracks changes for the confirmation on
 * leaving, and saves. Deletion takes another path: its callback is passed in by the details
 * screen.
 */
import { StyleSheet } from 'react-native';
import { Screen, TransferForm } from '@/features/transfers';
import { useL10n } from '@/l10n';
import type { TransferSchedule } from '@/library';
import { Button } from '@/ui/buttons/Button';
import { ScreenTitle } from '@/ui/screens/ScreenTitle';
import { useEditScheduledTransferContainer } from './useEditScheduledTransferContainer';

/**
 * `deleteTransfer` is the same callback that the read-only details use, so both ways of showing a
 * transfer open the same drawer.
 */
interface EditScheduledTransferScreenProps {
  transferId: string;
  deserializedTransfer: TransferSchedule;
  deleteTransfer(): void;
}

export function EditScheduledTransferScreen({
  transferId,
  deserializedTransfer,
  deleteTransfer,
}: EditScheduledTransferScreenProps) {
  const { t } = useL10n();
  const { initialData, isScheduleFixed, loading, onChangeValues, onSubmit } = useEditScheduledTransferContainer(
    transferId,
    deserializedTransfer,
  );
  // The initial values are spread first, so the props written after them win if a name occurs
  // twice.
  return (
    <Screen>
      <ScreenTitle title={t('edit-transfer-title', 'Edit transfer')} style={styles.head}>
        <Button
          type="plain"
          label={t('edit-transfer-button-delete', 'Delete')}
          onPress={deleteTransfer}
          textStyle={styles.delete}
          testID="delete-transfer"
        />
      </ScreenTitle>
      <TransferForm
        {...initialData}
        context="edit"
        isScheduleFixed={isScheduleFixed}
        loading={loading}
        onChangeValues={onChangeValues}
        onSubmit={onSubmit}
        labelDateRecurring={t('edit-transfer-label-date-recurring', 'Next transfer date')}
        labelSubmit={t('edit-transfer-button-save-changes', 'Save changes')}
      />
    </Screen>
  );
}

const styles = StyleSheet.create({
  head: { marginBottom: 40 },
  delete: { fontSize: 16 },
});
