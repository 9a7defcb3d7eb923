/*
 * Allows payment by card only if both the feature flag and the account do.
 */
import { useBAccount, useFeature } from '@/library';

export function useCanPayWithCard(accountId: string): boolean {
  const { featureEnabled } = useFeature();
  const account = useBAccount(accountId);
  return featureEnabled('mobile_loan_payments') && account.isPayableByCard();
}
