import { selectOneAccount } from '@/library';
import { useExistingChoiceValidation } from '../useExistingChoiceValidation';

/** Returns the validation rule for a required account. */
export function useAccountValidation(message?: string) {
  return useExistingChoiceValidation((state, id) => selectOneAccount(state, id) !== undefined, message);
}
