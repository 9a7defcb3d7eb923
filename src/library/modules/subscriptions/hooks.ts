import { formatISO } from 'date-fns/formatISO';
import { subMonths } from 'date-fns/subMonths';
import { subYears } from 'date-fns/subYears';
import { useState } from 'react';
import { useSubscriptionsForCard } from '../../entities/subscriptions';
import { centsToDollars, dollarsToCents } from '../../utils/money';
import { createChartData } from './chart';

/** Returns a date in the device's time zone, such as "2024-03-05". It is calculated once, on mount. */
function useDayMonthsAgo(months: number): string {
  const [day] = useState(() => formatISO(subMonths(new Date(), months), { representation: 'date' }));
  return day;
}

/** Despite its name, returns the full date of today. */
export const useCurrentMonth = () => useDayMonthsAgo(0);

export const use13MonthsAgo = () => useDayMonthsAgo(13);

/** Returns null if the card has no recurring payments. The selected month is kept when `cardId` changes. */
export function useSubscriptionsChartData(cardId: string) {
  const [chosenMonth, onMonthChange] = useState<string>();
  const chart = createChartData(useSubscriptionsForCard(cardId)?.data ?? [], chosenMonth);
  return chart && { ...chart, onMonthChange };
}

/** Returns a card's payments to a merchant, latest first. `inferredYearlySavings` is their total for the past year. */
export function useMerchantPaymentHistory(cardId: string, merchantName: string) {
  const months = useSubscriptionsForCard(cardId)?.data ?? [];
  const paymentHistory = months
    .flatMap(({ transactions }) => transactions)
    .filter(({ merchant_name }) => merchant_name === merchantName)
    .reverse();
  const yearAgo = subYears(new Date(), 1);
  const savings = paymentHistory
    .filter(({ transaction_date }) => new Date(transaction_date) > yearAgo)
    .reduce((sum, { amount = 0 }) => sum + dollarsToCents(amount), 0);
  return { paymentHistory, inferredYearlySavings: centsToDollars(savings) };
}
