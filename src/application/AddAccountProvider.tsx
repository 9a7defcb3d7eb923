import type { PropsWithChildren } from 'react';
import { AddAccountButton } from '@/features/accounts/linking/AddAccountButton';
import { AddAccountOptions } from '@/features/accounts/linking/AddAccountOptions';
import { AddAccountInstant } from '@/features/accounts/linking/instant/AddAccountInstant';
import { AddAccountManual } from '@/features/accounts/linking/manual/AddAccountManual';
import { AddAccountContext, type AddAccountPages } from '@/ui/drawers';

/**
 * The modules of the pages are only evaluated when this function is called (see `inlineRequires` in metro.config.cjs).
 */
const loadPages = (): AddAccountPages => ({
  AddAccountButton,
  AddAccountOptions,
  AddAccountInstant,
  AddAccountManual,
});

/** Provides the account pickers with the pages for linking external accounts. */
export function AddAccountProvider({ children }: PropsWithChildren) {
  return <AddAccountContext value={loadPages}>{children}</AddAccountContext>;
}
