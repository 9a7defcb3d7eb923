import { modules } from '@/library';

/** Returns the number of steps of an ACH payment, including the review. */
export function useTotalSteps(): number {
  return modules.achPayments.useIsACHSchedulingEnabled() ? 4 : 3;
}
