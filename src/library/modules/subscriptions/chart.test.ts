/*
 * Checks which month the chart data selects and what it derives from that month. The first table
 * passes months directly to `createChartData`. The second sends them through the `setOne` action
 * first, because the order of the list is settled there, while the chart takes the last entry as
 * the latest.
 */
import { actions, type SubscriptionMonth } from '../../entities/subscriptions';
import { createChartData } from './chart';

const payment = { id: 'one', merchant_name: 'Lantern Films', transaction_date: '2026-01-05T12:00:00Z', amount: 10 };

/** Returns months from January 2026 on. All but the last `emptyAtEnd` months have one payment of 10 dollars. */
function createMonths(count: number, emptyAtEnd = 0): SubscriptionMonth[] {
  return Array.from({ length: count }, (_, index) => {
    const transactions = index < count - emptyAtEnd ? [payment] : [];
    // `Date.UTC` carries surplus months into the next year, so index 12 gives "2027-01".
    const month = new Date(Date.UTC(2026, index)).toISOString().slice(0, 7);
    return { month, total: transactions.length * 10, transaction_count: transactions.length, transactions };
  });
}

// `createMonths(4, 2)` has payments in January and February only, but March and April stay in the
// list, so February still has a next month. Thirteen months add up to 130 dollars, of which the
// last twelve make 120.
test.each<[string, SubscriptionMonth[], chosen: string | undefined, expected: object | null]>([
  ['is null for a card without payments', [], undefined, null],
  [
    'selects the latest month by default',
    createMonths(3),
    undefined,
    { selectedMonth: '2026-03', prevMonth: '2026-02', nextMonth: null, isSelectedThisMonth: true, monthTotal: 10 },
  ],
  [
    'selects the latest month with payments if later months have none',
    createMonths(4, 2),
    undefined,
    { selectedMonth: '2026-02', nextMonth: '2026-03', isSelectedThisMonth: false },
  ],
  [
    'contains the details of the month that the member has selected',
    createMonths(3),
    '2026-01',
    { selectedMonth: '2026-01', prevMonth: null, selectedMonthFullName: 'January', year: '2026' },
  ],
  [
    'selects the latest month if the card has no data for the chosen one',
    createMonths(2),
    '2025-07',
    { selectedMonth: '2026-02' },
  ],
  ['contains the total of only the last 12 months', createMonths(13), undefined, { prev12MonthsTotal: 120 }],
])('the chart data of recurring payments %s', (_name, months, chosen, expected) => {
  const chart = createChartData(months, chosen);
  // `expected &&` passes null on as it is, since `objectContaining` needs an object.
  expect(chart).toEqual(expected && expect.objectContaining(expected));
});

// In the second row the order must stay as it is: sorted as text, "Dec 2025" would come after
// "2026-01" and become the latest month.
test.each([
  ['the newest month if the bank lists it first', ['2026-01', '2025-12', '2025-11'], '2026-01'],
  ['the last month of the list if one has another format', ['Dec 2025', '2026-01'], '2026-01'],
])('the current month of a card is %s', (_name, months, expected) => {
  const data = months.map((month) => ({ month, total: 10, transactions: [payment] }));
  const { payload } = actions.setOne({ card_id: 'card', data });
  expect(createChartData(payload.data)).toMatchObject({ selectedMonth: expected, isSelectedThisMonth: true });
});
