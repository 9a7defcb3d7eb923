/*
 * Builds random subscription months from fixed lists of merchants and months. The hook creates its
 * samples once per mounted component: a full list with a random number of payments per month, from
 * which the 2025 list and the nearly empty list are derived. These lists share month objects, so
 * changing one in place would show up in the others.
 */
import { useState } from 'react';
import { randomUuid } from '@/platform/secureRandom';
import type { RecurringTransaction, SubscriptionMonth } from '../../entities/subscriptions';

// Random sample data for testing the chart. Members never see it.

export const MERCHANTS = [
  'Starbucks',
  'Amazon',
  'Walmart',
  'Target',
  'Best Buy',
  'Costco',
  'Home Depot',
  "Lowe's",
  'Kroger',
  'CVS',
] as const;

/** In the same order as `MERCHANTS`. */
export const DESCRIPTIONS_FOR_MERCHANTS = [
  'Coffee shop',
  'Online shopping',
  'Grocery store',
  'Retail store',
  'Electronics store',
  'Warehouse club',
  'Home improvement store',
  'Hardware store',
  'Supermarket',
  'Pharmacy',
] as const;

/** Sample labels by merchant category code. */
export const CATEGORY_CODE_MAP: Readonly<Record<number, string>> = {
  5735: 'Food & Drink',
  5812: 'Dining',
  5813: 'Travel',
  5814: 'Streaming',
  5815: 'Entertainment',
  5816: 'Gaming',
  5817: 'Fitness',
  5818: 'Education',
  5819: 'Health',
  5820: 'Shopping',
};

export const LAST_12_MONTHS = [
  '2024-06',
  '2024-07',
  '2024-08',
  '2024-09',
  '2024-10',
  '2024-11',
  '2024-12',
  '2025-01',
  '2025-02',
  '2025-03',
  '2025-04',
  '2025-05',
] as const;

const NO_TRANSACTIONS: SubscriptionMonth[] = [];

const getRandomBelow = (limit: number) => Math.floor(Math.random() * limit);

/**
 * One index picks both the merchant and its description, so the two lists must stay aligned. The
 * amount lies between 0 and 100, rounded to cents.
 */
export function getRandomTransaction(month: string): RecurringTransaction {
  const index = getRandomBelow(MERCHANTS.length);
  const merchant_name = MERCHANTS[index] ?? '';
  // Stopping at 28 gives a date that exists in February too.
  const day = String(1 + getRandomBelow(28)).padStart(2, '0');
  return {
    id: randomUuid(),
    merchant_name,
    transaction_date: `${month}-${day}T00:00:00.000Z`,
    transaction_description: `${merchant_name} - ${DESCRIPTIONS_FOR_MERCHANTS[index]}`,
    amount: Math.round(Math.random() * 100_00) / 100,
  };
}

export function getMockRecurringTransactions(month: string, count: number): SubscriptionMonth {
  // The dates share one ISO format, so comparing them as text puts the earliest first.
  const transactions = Array.from({ length: count }, () => getRandomTransaction(month)).sort((one, other) =>
    one.transaction_date.localeCompare(other.transaction_date),
  );
  const total = transactions.reduce((sum, { amount = 0 }) => sum + amount, 0);
  return { month, total, transaction_count: count, transactions };
}

function createSamples() {
  // The count is 0 to 11, so a month may be empty.
  const all13MonthsTransactions = LAST_12_MONTHS.map((month) =>
    getMockRecurringTransactions(month, getRandomBelow(12)),
  );
  const currentYearTransactions = all13MonthsTransactions.filter(({ month }) => month.startsWith('2025'));
  // Keeps only the last month's payments: January to April 2025 become empty months with a total
  // of 0, while May stays as it was drawn.
  const oneMonthTransactions = currentYearTransactions.map((each, index) =>
    index < currentYearTransactions.length - 1 ? getMockRecurringTransactions(each.month, 0) : each,
  );
  return { all13MonthsTransactions, currentYearTransactions, oneMonthTransactions, noTransactions: NO_TRANSACTIONS };
}

/** Returns sample months for cards with many, few and no payments. */
export function useMockRecurringTransactionData() {
  // Passing the function uncalled keeps the first samples across renders.
  const [samples] = useState(createSamples);
  return samples;
}
