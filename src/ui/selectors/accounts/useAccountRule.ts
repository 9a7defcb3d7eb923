import { selectOneAccount } from '@/library';
import { useChoiceRule } from '../useChoiceRule';

/** The rule for an account that must be chosen. */
export function useAccountRule(message?: string) {
  return useChoiceRule((state, id) => selectOneAccount(state, id) !== undefined, message);
}
