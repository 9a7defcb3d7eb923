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
    return 'ACH payment';
  }
  return isTransfer(item) ? 'transfer' : 'bill';
}

/** The account's scheduled transfers, bill payments and ACH payments. Renders nothing if there are none. */
export function AccountTransfers({ accountId }: { accountId: string }) {
  const { t } = useL10n();
  const planned = useSelector((state: RootState) => selectScheduledTransfersAndPayments(state, accountId));
  const arePayeesKnown = useSelector(selectArePayeesLoaded);
  const { scheduled, awaitingApproval } = useACHPayments(accountId);
  // Hides bill payments until the payees are loaded, because their payees would be shown as unknown.
  const stored = planned.filter((item) => isTransfer(item) || arePayeesKnown);
  const rows = [
    ...[...stored, ...scheduled].map((item) => ({ id: `${getItemKind(item)} ${item.id}`, item, isScheduled: true })),
    ...awaitingApproval.map((item) => ({ id: `pending ACH payment ${item.id}`, item, isScheduled: false })),
  ];
  if (rows.length === 0) {
    return null;
  }
  return (
    <CollapsibleSection title={t('account-detail-section-header-scheduled-transactions', 'Scheduled transactions')}>
      <RowList items={rows} renderRow={(row) => <ScheduledTransferRow {...row} accountId={accountId} />} />
    </CollapsibleSection>
  );
}

interface ScheduledTransferRowProps {
  item: Item;
  /** False for an ACH payment from the list of those that await approval. */
  isScheduled: boolean;
  accountId: string;
}

function ScheduledTransferRow({ item, isScheduled, accountId }: ScheduledTransferRowProps) {
  if (isACHPayment(item)) {
    return <ACHPaymentRow payment={item} isScheduled={isScheduled} />;
  }
  return isTransfer(item) ? <TransferRow transferId={item.id} accountId={accountId} /> : <BillPayRow payment={item} />;
}
