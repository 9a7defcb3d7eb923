import { formatISO } from 'date-fns/formatISO';
import { subMonths } from 'date-fns/subMonths';
import { subYears } from 'date-fns/subYears';
import { useState } from 'react';
import { useSubscriptionsForCard } from '../../entities/subscriptions';
import { centsToDollars, dollarsToCents } from '../../utils/money';
import { createChartData } from './chart';

/** A day on the phone's own calendar, such as "2024-03-05", as it was when the component was first drawn. */
function useDayMonthsAgo(months: number): string {
  const [day] = useState(() => formatISO(subMonths(new Date(), months), { representation: 'date' }));
  return day;
}

/** Today, and not only its month. */
export const useCurrentMonth = () => useDayMonthsAgo(0);

export const use13MonthsAgo = () => useDayMonthsAgo(13);

/** The recurring payments of a card by month, or nothing while there are none. The chosen month also holds for other cards. */
export function useSubscriptionsChartData(cardId: string) {
  const [chosenMonth, onMonthChange] = useState<string>();
  const chart = createChartData(useSubscriptionsForCard(cardId)?.data ?? [], chosenMonth);
  return chart && { ...chart, onMonthChange };
}

/** What a card has paid to one merchant, the newest payment first, and what a year without it would save. */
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
