import { useStore } from 'react-redux';
import type { RootState } from '@/store/reducers';
import { validation } from '@/ui/forms';

/** The rule for a record that must be chosen. One that was removed since, on another device, leaves its field empty. */
export function useExistingChoiceValidation(isKnown: (state: RootState, id: string) => boolean, message = 'Required') {
  const { getState } = useStore<RootState>();
  return validation.labeledRequired(message).test('known', message, (id) => !id || isKnown(getState(), id));
}
