/*
 * Prepares the details of a scheduled transfer for both the read-only rows and the edit form. The
 * store's record and its deserialized form travel through `useDeleteScheduledItem` as a pair, and
 * the rows and the returned transfer come from the item which that hook hands back. The details
 * screen uses the returned transfer to decide on permissions and on whether to show the form.
 */
import { useSelector } from 'react-redux';
import { useL10n } from '@/l10n';
import { formatNumber, formatUtils, type TransferSchedule } from '@/library';
import type { RootState } from '@/store/reducers';
import { useTranslatedFrequency } from '@/ui/selectors';
import { TransferDrawer } from '../deletion/DeleteDrawers';
import { useDeleteScheduledItem } from '../deletion/useDeleteScheduledItem';
import { useDeserializedTransfer } from '../section/useDeserializedTransfer';
import type { Detail } from './BaseDetails';
import { parseMaskedDescription } from './parseMaskedDescription';
import { useFormLabels } from './useFormLabels';

function useTransferDetailLabels() {
  const { t } = useL10n();
  return {
    screenTitle: t('transfer-title-scheduled-transfer', 'Scheduled transfer'),
    deleteLabel: t('edit-transfer-button-delete-scheduled-transfer', 'Delete scheduled transfer'),
    // A function, because the drawer's question depends on the transfer at hand, while the screen
    // title and button label are the same for recurring and single transfers.
    getQuestion: (isRecurring: boolean) =>
      isRecurring
        ? {
            title: t('edit-transfer-title-delete-recurring', 'Delete your recurring transfer?'),
            description: t(
              'edit-transfer-description-delete-recurring',
              'Are you sure you want to delete your recurring transfer?',
            ),
          }
        : {
            title: t('edit-transfer-title-delete-upcoming', 'Delete your upcoming transfer?'),
            description: t(
              'edit-transfer-description-delete-upcoming',
              'Are you sure you want to delete your upcoming transfer?',
            ),
          },
  };
}

function useTransferRows(transfer: TransferSchedule | undefined): Detail[] {
  const { t } = useL10n();
  const labels = useFormLabels();
  const translateFrequency = useTranslatedFrequency();
  if (!transfer) {
    return [];
  }
  const { amount, frequency, is_recurring: isRecurring, next_transfer_at: next } = transfer;
  const unknown = t('scheduled-label-unknown-account', 'Unknown account');
  // These are fallbacks for accounts that can't be looked up. "**1234 to **5678" gives both masked
  // numbers, whereas a description that isn't exactly three words gives an empty tuple, and both
  // defaults apply.
  const [from = unknown, to = unknown] = parseMaskedDescription(transfer.description);
  // Unlike in the rows of a bill payment, the amount isn't converted here: the deserialized
  // transfer already has dollars. A record with 4200 cents is shown as $42.
  return [
    { name: labels.from, value: transfer.sourceAccount()?.getShortDescription() ?? from },
    { name: labels.to, value: transfer.destinationAccount()?.getShortDescription() ?? to },
    { name: labels.amount, value: formatNumber(amount ?? 0) },
    ...(isRecurring ? [{ name: labels.frequency, value: translateFrequency(frequency) }] : []),
    ...(next
      ? [{ name: isRecurring ? labels.nextTransferDate : labels.transferDate, value: formatUtils.americanDate(next) }]
      : []),
  ];
}

export function useTransferDetails(transferId: string) {
  const { screenTitle, deleteLabel, getQuestion } = useTransferDetailLabels();
  const record = useSelector(({ scheduledTransfers }: RootState) => scheduledTransfers.byId[transferId]);
  // The drawer needs the raw record, while the question and the rows need the deserialized
  // transfer. Keeping them in one value means that both belong to the same state of the transfer.
  const stored = { record, transfer: useDeserializedTransfer(transferId) };
  const { item, open: deleteTransfer } = useDeleteScheduledItem(stored, (shown) => {
    const { title, description } = getQuestion(Boolean(shown.transfer?.is_recurring));
    const initialParams = { item: shown.record, description };
    return { routeName: 'TransferDrawer', component: TransferDrawer, title, initialParams };
  });
  const details = useTransferRows(item.transfer);
  return { details, screenTitle, deleteLabel, deleteTransfer, deserializedTransfer: item.transfer };
}
