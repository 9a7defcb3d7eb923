import { useCallback } from 'react';
import { useSelector, useStore } from 'react-redux';
import { type AccountGroup, selectOneAccount } from '@/library';
import type { RootState } from '@/store/reducers';
import { useSelectAccountDrawer } from '@/ui/drawers';

export interface AccountSelectorProps {
  /** The id of the chosen account. */
  selected?: string;
  /** Is given an empty text when the choice is taken back. */
  onSelect(accountId: string): void;
  error?: string;
}

interface AccountField extends AccountSelectorProps {
  groups: AccountGroup[];
  canAddExternalAccount?: boolean;
}

/** "Everyday Checking - 3817", or nothing while there is no such account. */
function getAccountName(state: RootState, accountId: string): string {
  return selectOneAccount(state, accountId)?.getShortDescription() ?? '';
}

export function useAccountName(accountId: string): string {
  return useSelector((state: RootState) => getAccountName(state, accountId));
}

/** Gives a function that names the accounts of a filled-in form as their fields do, for the screen that reviews it. */
export function useGetAccountName(): (accountId: string) => string {
  const store = useStore<RootState>();
  return useCallback((accountId) => getAccountName(store.getState(), accountId), [store]);
}

/** What the field of every account selector needs: the name of the choice, and the way into the list. */
export function useAccountField({ selected = '', error, ...drawer }: AccountField) {
  const { open } = useSelectAccountDrawer({ ...drawer, selected });
  return { selected: useAccountName(selected), onPress: open, error };
}
