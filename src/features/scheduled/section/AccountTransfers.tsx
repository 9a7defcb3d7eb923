import { useSelector } from 'react-redux';
import { useL10n } from '@/l10n';
import type { RootState } from '@/store/reducers';
import { isTransfer, type ScheduledItem, selectScheduledTransfersAndPayments } from '@/store/selectors/scheduledItems';
import { selectArePayeesLoaded } from '@/store/slices/billPay';
import { RowList } from '@/ui/lists/RowList';
import { CollapsibleSection } from '@/ui/sections/CollapsibleSection';
import { ACHPaymentRow } from './ACHPaymentRow';
import { BillPayRow } from './BillPayRow';
import { TransferRow } from './TransferRow';
import { useACHPayments } from './useACHPayments';

/** The account's scheduled transfers, bill payments and ACH payments. Renders nothing if there are none. */
export function AccountTransfers({ accountId }: { accountId: string }) {
  const { t } = useL10n();
  const planned = useSelector((state: RootState) => selectScheduledTransfersAndPayments(state, accountId));
  const arePayeesKnown = useSelector(selectArePayeesLoaded);
  const { scheduled, awaitingApproval } = useACHPayments(accountId);
  // Hides bill payments until the payees are loaded, because their payees would be shown as unknown.
  const stored = planned.filter((item) => isTransfer(item) || arePayeesKnown);
  // Items of different types may have the same id, so the rows' keys contain the type.
  const rows = [
    ...stored.map((item) => ({ id: `${isTransfer(item) ? 'transfer' : 'bill'} ${item.id}`, item })),
    ...scheduled.map((payment) => ({ id: `scheduled ACH payment ${payment.id}`, payment, isScheduled: true })),
    ...awaitingApproval.map((payment) => ({ id: `ACH payment ${payment.id}`, payment, isScheduled: false })),
  ];
  if (rows.length === 0) {
    return null;
  }
  return (
    <CollapsibleSection title={t('account-detail-section-header-scheduled-transactions', 'Scheduled transactions')}>
      <RowList
        items={rows}
        renderRow={(row) =>
          'payment' in row ? (
            <ACHPaymentRow payment={row.payment} isScheduled={row.isScheduled} />
          ) : (
            <ScheduledTransferRow item={row.item} accountId={accountId} />
          )
        }
      />
    </CollapsibleSection>
  );
}

function ScheduledTransferRow({ item, accountId }: { item: ScheduledItem; accountId: string }) {
  return isTransfer(item) ? <TransferRow transferId={item.id} accountId={accountId} /> : <BillPayRow payment={item} />;
}
