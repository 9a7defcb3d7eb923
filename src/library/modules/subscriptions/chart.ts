import type { SubscriptionMonth } from '../../entities/subscriptions';
import { longMonthName } from '../../utils/dates';
import type { Dollars } from '../../utils/money';

const MONTHS_OF_A_YEAR = 12;

/** Data for the chart of recurring payments: all months, and the details of the selected month. */
export interface SubscriptionsChartData {
  data: readonly SubscriptionMonth[];
  /** Format: "2024-06". */
  selectedMonth: string;
  /** Months before and after the selected one, or null if the chart has none. */
  prevMonth: string | null;
  nextMonth: string | null;
  selectedMonthFullName: string;
  year: string;
  /** True if the selected month is the latest month in `data`. */
  isSelectedThisMonth: boolean;
  prev12MonthsTotal: Dollars;
  monthTotal: Dollars;
  selectedTransactions: SubscriptionMonth['transactions'];
}

/** Returns "June" for "2024-06". */
export function getMonthName(month: string): string {
  return longMonthName(Number(month.slice('yyyy-'.length)) - 1) ?? '';
}

/** Selects the latest month with payments if `chosenMonth` is undefined or the card has no data for it. */
export function createChartData(
  data: readonly SubscriptionMonth[],
  chosenMonth?: string,
): SubscriptionsChartData | null {
  const newest = data.filter(({ transactions }) => transactions.length > 0).at(-1) ?? data.at(-1);
  const selected = data.find(({ month }) => month === chosenMonth) ?? newest;
  if (!selected) {
    return null;
  }
  const index = data.indexOf(selected);
  const { month, total, transactions } = selected;
  return {
    data,
    selectedMonth: month,
    prevMonth: data[index - 1]?.month ?? null,
    nextMonth: data[index + 1]?.month ?? null,
    selectedMonthFullName: getMonthName(month),
    year: month.slice(0, 'yyyy'.length),
    isSelectedThisMonth: index === data.length - 1,
    prev12MonthsTotal: data.slice(-MONTHS_OF_A_YEAR).reduce((sum, each) => sum + each.total, 0),
    monthTotal: total,
    selectedTransactions: transactions,
  };
}
