import type { PropsWithChildren } from 'react';
import { AddAccountButton } from '@/features/accounts/linking/AddAccountButton';
import { AddAccountOptions } from '@/features/accounts/linking/AddAccountOptions';
import { AddAccountInstant } from '@/features/accounts/linking/instant/AddAccountInstant';
import { AddAccountManual } from '@/features/accounts/linking/manual/AddAccountManual';
import { AddAccountContext, type AddAccountPages } from '@/ui/drawers';

/** Naming the pages is what loads them. */
const loadPages = (): AddAccountPages => ({
  AddAccountButton,
  AddAccountOptions,
  AddAccountInstant,
  AddAccountManual,
});

/** Lets members link accounts of other institutions wherever they choose an account. */
export function AddAccountProvider({ children }: PropsWithChildren) {
  return <AddAccountContext value={loadPages}>{children}</AddAccountContext>;
}
