import { useSelector } from 'react-redux';
import { useL10n } from '@/l10n';
import type { ACHPaymentRecord } from '@/library';
import type { RootState } from '@/store/reducers';
import { isTransfer, type ScheduledItem, selectScheduledTransfersAndPayments } from '@/store/selectors/scheduledItems';
import { selectArePayeesLoaded } from '@/store/slices/billPay';
import { RowList } from '@/ui/lists/RowList';
import { CollapsibleSection } from '@/ui/sections/CollapsibleSection';
import { ACHPaymentRow } from './ACHPaymentRow';
import { BillPayRow } from './BillPayRow';
import { TransferRow } from './TransferRow';
import { useACHPayments } from './useACHPayments';

type Item = ScheduledItem | ACHPaymentRecord;

const isACHPayment = (item: Item) => 'institution_account' in item;

/** The bank counts each kind of plans by itself, so two of them may have the same id. */
function getItemTypeLabel(item: Item): string {
  if (isACHPayment(item)) {
    return item.recurring_rule ? 'planned ACH payment' : 'ACH payment';
  }
  return isTransfer(item) ? 'transfer' : 'bill';
}

/** Everything that is still to happen on an account, if there is anything. */
export function AccountTransfers({ accountId }: { accountId: string }) {
  const { t } = useL10n();
  const planned = useSelector((state: RootState) => selectScheduledTransfersAndPayments(state, accountId));
  const arePayeesKnown = useSelector(selectArePayeesLoaded);
  const achPayments = useACHPayments(accountId);
  // Until the payees have come, every bill would seem to go to one who was deleted.
  const stored = planned.filter((item) => isTransfer(item) || arePayeesKnown);
  const rows = [...stored, ...achPayments].map((item) => ({ id: `${getItemTypeLabel(item)} ${item.id}`, item }));
  if (rows.length === 0) {
    return null;
  }
  return (
    <CollapsibleSection title={t('account-detail-section-header-scheduled-transactions', 'Scheduled transactions')}>
      <RowList items={rows} renderRow={({ item }) => <ScheduledTransferRow item={item} accountId={accountId} />} />
    </CollapsibleSection>
  );
}

function ScheduledTransferRow({ item, accountId }: { item: Item; accountId: string }) {
  if (isACHPayment(item)) {
    return <ACHPaymentRow payment={item} />;
  }
  return isTransfer(item) ? <TransferRow transferId={item.id} accountId={accountId} /> : <BillPayRow payment={item} />;
}
