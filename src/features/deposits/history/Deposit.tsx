import { useNavigate } from '@/hooks/navigation/useNavigate';
import { formatUtils } from '@/library';
import type { DepositRecord } from '@/store/older/records';
import { DatedRow } from '@/ui/lists/DatedRow';
import { formatDateAndTime } from '@/ui/money/TimeValue';

/** One deposit of the history, under the day of its last news. */
export function Deposit({ data }: { data: DepositRecord }) {
  const { navigate } = useNavigate();
  const { amount, created_at, updated_at, state } = data;
  return (
    <DatedRow
      date={new Date(updated_at)}
      title={formatUtils.currency(amount)}
      subtitle={`Submitted ${formatDateAndTime(created_at)}`}
      state={describeState(state)}
      onPress={() => navigate('DepositDetail', { deposit: data })}
    />
  );
}

/** "funds_held" reads "Funds held". */
export function describeState(state = ''): string {
  return formatUtils.capitalizeFirstLetter(formatUtils.humanize(state));
}
