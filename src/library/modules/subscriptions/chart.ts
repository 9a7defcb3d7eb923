import type { SubscriptionMonth } from '../../entities/subscriptions';
import { longMonthName } from '../../utils/dates';
import type { Dollars } from '../../utils/money';

const MONTHS_OF_A_YEAR = 12;

/** What the chart of recurring payments shows: all months, and one of them in full. */
export interface SubscriptionsChartData {
  data: readonly SubscriptionMonth[];
  /** 2024-06 */
  selectedMonth: string;
  /** The months beside it, where there are any. */
  prevMonth: string | null;
  nextMonth: string | null;
  selectedMonthFullName: string;
  year: string;
  /** It is the newest one. */
  isSelectedThisMonth: boolean;
  prev12MonthsTotal: Dollars;
  monthTotal: Dollars;
  selectedTransactions: SubscriptionMonth['transactions'];
}

/** The name of a month such as "2024-06". */
export function getMonthName(month: string): string {
  return longMonthName(Number(month.slice('yyyy-'.length)) - 1) ?? '';
}

/** Months that were never chosen, or that this card doesn't have, leave the newest one with payments in view. */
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
