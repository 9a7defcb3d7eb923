import { modules } from '@/library';

/** The review is the last of them. */
export function useTotalSteps(): number {
  return modules.achPayments.useIsACHSchedulingEnabled() ? 4 : 3;
}
