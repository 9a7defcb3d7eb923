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

/** Returns a prefix for the row's key, because items of different types may have the same id. */
function getItemKind(item: Item): string {
  if (isACHPayment(item)) {
    return item.recurring_rule ? 'planned ACH payment' : 'ACH payment';
  }
  return isTransfer(item) ? 'transfer' : 'bill';
}

/** The account's scheduled transfers, bill payments and ACH payments. Renders nothing if there are none. */
export function AccountTransfers({ accountId }: { accountId: string }) {
  const { t } = useL10n();
  const planned = useSelector((state: RootState) => selectScheduledTransfersAndPayments(state, accountId));
  const arePayeesKnown = useSelector(selectArePayeesLoaded);
  const achPayments = useACHPayments(accountId);
  // Hides bill payments until the payees are loaded, because their payees would be shown as unknown.
  const stored = planned.filter((item) => isTransfer(item) || arePayeesKnown);
  const rows = [...stored, ...achPayments].map((item) => ({ id: `${getItemKind(item)} ${item.id}`, item }));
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
