import { useStore } from 'react-redux';
import type { RootState } from '@/store/reducers';
import { validation } from '@/ui/forms';

/** Returns the validation rule for a required choice. A choice that was deleted on another device counts as missing. */
export function useExistingChoiceValidation(isKnown: (state: RootState, id: string) => boolean, message = 'Required') {
  const { getState } = useStore<RootState>();
  return validation.labeledRequired(message).test('known', message, (id) => !id || isKnown(getState(), id));
}
