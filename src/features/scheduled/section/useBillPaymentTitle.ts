import { useSelector } from 'react-redux';
import { useL10n } from '@/l10n';
import type { RootState } from '@/store/reducers';
import { selectAreAllPayeesStored, selectPayee } from '@/store/slices/billPay';

/** Returns "Bill pay to …". A missing payee counts as deleted only if all payees are stored. */
export function useBillPaymentTitle(payeeId?: string): string {
  const { t } = useL10n();
  const payeeName = useSelector((state: RootState) => selectPayee(state, payeeId)?.getDisplayName());
  const areAllStored = useSelector(selectAreAllPayeesStored);
  if (payeeName !== undefined) {
    return t('account-detail-label-bill-pay-to', `Bill pay to ${payeeName}`, { payeeName });
  }
  return areAllStored
    ? t('account-detail-label-bill-pay-to-deleted', 'Bill pay to deleted payee')
    : t('account-detail-label-bill-pay-to-unknown', 'Bill pay to unknown payee');
}
