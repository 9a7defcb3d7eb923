import { selectOneAccount } from '@/library';
import { useExistingChoiceValidation } from '../useExistingChoiceValidation';

/** The rule for an account that must be chosen. */
export function useAccountValidation(message?: string) {
  return useExistingChoiceValidation((state, id) => selectOneAccount(state, id) !== undefined, message);
}
