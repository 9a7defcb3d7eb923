import { useStore } from 'react-redux';
import { selectOneAccount } from '@/library';
import type { RootState } from '@/store/reducers';
import { validation } from '@/ui/forms';

/** The rule for an account that must be chosen. One that was removed since, on another device, leaves its field empty. */
export function useAccountRule(message = 'Required') {
  const { getState } = useStore<RootState>();
  const isKnown = (id?: string) => !id || selectOneAccount(getState(), id) !== undefined;
  return validation.labeledRequired(message).test('known', message, isKnown);
}
