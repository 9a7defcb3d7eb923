import { useSelector } from 'react-redux';
import { useDisplayValue } from '@/hooks/displayValues';
import { type AccountGroup, selectOneAccount } from '@/library';
import type { RootState } from '@/store/reducers';
import { useSelectAccountDrawer } from '@/ui/drawers';

export interface AccountSelectorProps {
  /** The id of the chosen account. */
  selected?: string;
  /** Is given an empty text when the choice is taken back. */
  onSelect(accountId: string): void;
  onDisplay?(text: string): void;
  error?: string;
}

interface AccountField extends AccountSelectorProps {
  groups: AccountGroup[];
  canAddExternalAccount?: boolean;
}

/** "Everyday Checking - 3817", or nothing while there is no such account. */
export function useAccountName(accountId: string): string {
  return useSelector((state: RootState) => selectOneAccount(state, accountId)?.getShortDescription() ?? '');
}

/** What the field of every account selector needs: the name of the choice, and the way into the list. */
export function useAccountField({ selected = '', onDisplay, error, ...drawer }: AccountField) {
  const { open } = useSelectAccountDrawer({ ...drawer, selected });
  return { selected: useDisplayValue(useAccountName(selected), onDisplay), onPress: open, error };
}
