import { useNavigate } from '@/hooks/navigation/useNavigate';
import { formatUtils } from '@/library';
import type { BillsharkBill } from '@/store/older/records';
import { DatedRow } from '@/ui/lists/DatedRow';
import { describeStage, getStart } from './billStage';

/** One bill of the history, under the day on which its negotiation began. */
export function Bill({ bill }: { bill: BillsharkBill }) {
  const { navigate } = useNavigate();
  return (
    <DatedRow
      date={new Date(getStart(bill))}
      title={bill.provider_name}
      subtitle={`Original amount: ${formatUtils.currency(bill.original_bill_amount)}`}
      state={describeStage(bill.stage)}
      onPress={() => navigate('BillsharkStatusDetail', { billsharkBill: bill })}
    />
  );
}
