/*
 * Works out a card's recurring payments from a fixed table instead of stored transactions. For the
 * current month and the twelve before it, the table's entries are turned into dated transactions,
 * those still in the future are dropped, and the rest are sorted and totalled. A card that isn't
 * in the table gets an empty list.
 */
import type { Dollars } from '@/library';
import type { Clock } from '../../server/clock.ts';

/** A recurring card payment. It is made once a year if `month` is set, otherwise monthly. */
interface Subscription {
  merchant: string;
  description: string;
  amount: Dollars;
  /**
   * Written into the date as it is, so it has to exist in the months in which the payment is made.
   */
  day: number;
  /**
   * Counted from 1, so 10 is October.
   */
  month?: number;
}

const MONTHS_SHOWN = 13;

const SUBSCRIPTIONS: Record<string, Subscription[]> = {
  'card-ada-debit': [
    { merchant: 'Lantern Films', description: 'Streaming', amount: 15.99, day: 1 },
    { merchant: 'Cedar Street Gym', description: 'Fitness', amount: 39, day: 2 },
    { merchant: 'Riverbend Storage', description: 'Storage unit 14', amount: 85.5, day: 3 },
    { merchant: 'Hilltop Coffee Club', description: 'Beans by mail', amount: 24.5, day: 12 },
    { merchant: 'Owl Post News', description: 'Newspaper', amount: 9.9, day: 20 },
    { merchant: 'Sugarbush Ski Pass', description: 'Season pass', amount: 189, day: 15, month: 10 },
  ],
};

/** Returns the card's recurring payments up to today, grouped by month, oldest first. */
export function describeSubscriptions(cardId: string, clock: Clock) {
  const now = clock.now();
  const subscriptions = SUBSCRIPTIONS[cardId] ?? [];
  const months = Array.from({ length: subscriptions.length > 0 ? MONTHS_SHOWN : 0 }, (_, index) => {
    // Date.UTC carries months below zero into the previous year. In March 2025, index 0 gives 2 +
    // 1 + 0 - 13 = -10, which is March 2024, and index 12 gives 2, which is March 2025.
    const date = new Date(Date.UTC(now.getUTCFullYear(), now.getUTCMonth() + 1 + index - MONTHS_SHOWN, 1));
    return date.toISOString().slice(0, 'yyyy-MM'.length);
  });
  return months.map((month) => {
    // A month without payments stays in the result, with a total of 0.
    const transactions = subscriptions
      .filter((each) => each.month === undefined || each.month === Number(month.slice('yyyy-'.length)))
      .map(({ merchant, description, amount, day }) => ({
        id: `${cardId} ${merchant} ${month}`,
        merchant_name: merchant,
        transaction_date: `${month}-${String(day).padStart(2, '0')}T12:00:00Z`,
        transaction_description: `${merchant} - ${description}`,
        amount,
      }))
      .filter(({ transaction_date }) => new Date(transaction_date) <= now)
      .sort((one, other) => one.transaction_date.localeCompare(other.transaction_date));
    // Adds up cents and rounds before dividing, which removes floating-point residue. A full month
    // comes to 174.89, and October, with the yearly pass, to 363.89.
    const total = Math.round(transactions.reduce((sum, { amount }) => sum + amount * 100, 0)) / 100;
    return { month, total, transaction_count: transactions.length, transactions };
  });
}
