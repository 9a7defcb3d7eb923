import type { PropsWithChildren } from 'react';
import { AddAccountContext, type AddAccountPages } from '@/ui/drawers';
import { AddAccountButton } from './AddAccountButton';
import { AddAccountOptions } from './AddAccountOptions';
import { AddAccountInstant } from './instant/AddAccountInstant';
import { AddAccountManual } from './manual/AddAccountManual';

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
