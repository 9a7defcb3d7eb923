import { useCallback } from 'react';
import { useSelector, useStore } from 'react-redux';
import { type AccountGroup, selectOneAccount } from '@/library';
import type { RootState } from '@/store/reducers';
import { useSelectAccountDrawer } from '@/ui/drawers';

export interface AccountSelectorProps {
  /** Id of the selected account. */
  selected?: string;
  /** Called with an empty string when the member deselects the account. */
  onSelect(accountId: string): void;
  error?: string;
}

interface AccountField extends AccountSelectorProps {
  groups: AccountGroup[];
  canAddExternalAccount?: boolean;
}

/** Returns a name such as "Everyday Checking - 3817", or an empty string if the account doesn't exist. */
function getAccountName(state: RootState, accountId: string): string {
  return selectOneAccount(state, accountId)?.getShortDescription() ?? '';
}

export function useAccountName(accountId: string): string {
  return useSelector((state: RootState) => getAccountName(state, accountId));
}

/** Returns a function that formats an account's name as the selectors do, for a review screen. */
export function useGetAccountName(): (accountId: string) => string {
  const store = useStore<RootState>();
  return useCallback((accountId) => getAccountName(store.getState(), accountId), [store]);
}

/** Returns the props for an account selector's field: the account's name, and `onPress`, which opens the list. */
export function useAccountField({ selected = '', error, ...drawer }: AccountField) {
  const { open } = useSelectAccountDrawer({ ...drawer, selected });
  return { selected: useAccountName(selected), onPress: open, error };
}
