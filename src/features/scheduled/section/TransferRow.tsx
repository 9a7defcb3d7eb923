/*
 * Renders a stored scheduled transfer as a list row, seen from one account. The id is resolved to
 * a transfer, whose display data supplies the texts, and a press passes the id on to the detail
 * screen.
 */
import { useNavigate } from '@/hooks/navigation/useNavigate';
import { useL10n } from '@/l10n';
import { BaseRow } from '@/ui/lists/BaseRow';
import { useTranslatedFrequency } from '@/ui/selectors';
import { useDeserializedTransfer } from './useDeserializedTransfer';

/** The row of a scheduled transfer. `accountId` determines whether it is incoming or outgoing. */
export function TransferRow({ transferId, accountId }: { transferId: string; accountId: string }) {
  const { t } = useL10n();
  const { navigate } = useNavigate();
  const translateFrequency = useTranslatedFrequency();
  const transfer = useDeserializedTransfer(transferId);
  // There may be no record for the id. This check has to stay below the hooks, which must run in
  // the same order on each render.
  if (!transfer) {
    return null;
  }
  const { direction, otherAccountName, isRecurring, nextTransferDate, ...shown } = transfer.displayData({
    id: accountId,
  });
  const describe = () => {
    if (!otherAccountName) {
      return shown.defaultDescription ?? '';
    }
    return direction === 'incoming'
      ? t('account-detail-label-transfer-from', `Transfer from ${otherAccountName}`, {
          sourceAccount: otherAccountName,
        })
      : t('account-detail-label-transfer-to', `Transfer to ${otherAccountName}`, {
          destinationAccount: otherAccountName,
        });
  };
  const next =
    nextTransferDate &&
    t('account-detail-label-next-transfer', `Next transfer: ${nextTransferDate}`, { nextTransferDate });
  // A recurring transfer gives, for example, "Monthly | Next transfer: May 1". Without a date the
  // filter drops the second part, so no separator is left hanging.
  const lines = isRecurring ? [translateFrequency(shown.frequency), next] : [nextTransferDate];
  return (
    <BaseRow
      description={describe()}
      amount={shown.amount}
      sublines={[{ description: lines.filter(Boolean).join(' | ') }]}
      onPress={() => navigate('ScheduledTransferDetail', { transferId })}
    />
  );
}
