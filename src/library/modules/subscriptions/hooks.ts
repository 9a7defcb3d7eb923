import { subYears } from 'date-fns/subYears';
import { useState } from 'react';
import { useSubscriptionsForCard } from '../../entities/subscriptions';
import { describeChart } from './chart';

/** The recurring payments of a card by month, or nothing while there are none. The chosen month also holds for other cards. */
export function useSubscriptionsChartData(cardId: string) {
  const [chosenMonth, onMonthChange] = useState<string>();
  const chart = describeChart(useSubscriptionsForCard(cardId)?.data ?? [], chosenMonth);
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
  const inferredYearlySavings = paymentHistory
    .filter(({ transaction_date }) => new Date(transaction_date) > yearAgo)
    .reduce((sum, { amount = 0 }) => sum + amount, 0);
  return { paymentHistory, inferredYearlySavings };
}
