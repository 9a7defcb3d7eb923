import type { SubscriptionMonth } from '../../entities/subscriptions';
import { createChartData } from './chart';

const payment = { id: 'one', merchant_name: 'Lantern Films', transaction_date: '2026-01-05T12:00:00Z', amount: 10 };

/** From January 2026, ten dollars in each month that has a payment. */
function createMonths(count: number, emptyAtEnd = 0): SubscriptionMonth[] {
  return Array.from({ length: count }, (_, index) => {
    const transactions = index < count - emptyAtEnd ? [payment] : [];
    const month = new Date(Date.UTC(2026, index)).toISOString().slice(0, 7);
    return { month, total: transactions.length * 10, transaction_count: transactions.length, transactions };
  });
}

test.each<[string, SubscriptionMonth[], chosen: string | undefined, expected: object | null]>([
  ['a card without payments', [], undefined, null],
  [
    'the newest month first',
    createMonths(3),
    undefined,
    { selectedMonth: '2026-03', prevMonth: '2026-02', nextMonth: null, isSelectedThisMonth: true, monthTotal: 10 },
  ],
  [
    'the newest with payments when the latest have none yet',
    createMonths(4, 2),
    undefined,
    { selectedMonth: '2026-02', nextMonth: '2026-03', isSelectedThisMonth: false },
  ],
  [
    'the chosen month',
    createMonths(3),
    '2026-01',
    { selectedMonth: '2026-01', prevMonth: null, selectedMonthFullName: 'January', year: '2026' },
  ],
  ['a month that was chosen for another card', createMonths(2), '2025-07', { selectedMonth: '2026-02' }],
  ['a year out of thirteen months', createMonths(13), undefined, { prev12MonthsTotal: 120 }],
])('the chart shows %s', (_name, months, chosen, expected) => {
  const chart = createChartData(months, chosen);
  expect(chart).toEqual(expected && expect.objectContaining(expected));
});
