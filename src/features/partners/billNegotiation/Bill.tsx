/*
 * Builds the row from the bill alone: `billStage` supplies the date and the label of the stage. A
 * press passes the whole bill to the detail screen, not just an id.
 */
import { useNavigate } from '@/hooks/navigation/useNavigate';
import { useL10n } from '@/l10n';
import { formatUtils } from '@/library';
import type { BillsharkBill } from '@/store/older/records';
import { DateRow } from '@/ui/lists/DateRow';
import { getNegotiationStart, getStageLabel } from './billStage';

/** List row for a submitted bill. */
export function Bill({ bill }: { bill: BillsharkBill }) {
  const { t } = useL10n();
  const { navigate } = useNavigate();
  // If the formatted amount is empty, the row gets no "Original amount" text.
  const amount = formatUtils.currency(bill.original_bill_amount);
  return (
    <DateRow
      date={new Date(getNegotiationStart(bill))}
      title={bill.provider_name}
      subtitle={amount && t('billshark-label-original-amount-of', `Original amount: ${amount}`, { amount })}
      state={getStageLabel(bill.stage, t)}
      onPress={() => navigate('BillsharkStatusDetail', { billsharkBill: bill })}
    />
  );
}
