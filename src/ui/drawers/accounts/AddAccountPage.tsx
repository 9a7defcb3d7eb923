import { useContext } from 'react';
import type { DrawerScreenProps } from '../protocol';
import { AddAccountContext, type AddAccountPages } from './AddAccountContext';

export interface AddAccountPageParams {
  page: Exclude<keyof AddAccountPages, 'AddAccountButton'>;
}

/** Loads a page for linking accounts when a member gets there. */
export function AddAccountPage(props: DrawerScreenProps<AddAccountPageParams>) {
  const Page = useContext(AddAccountContext)?.()[props.route.params.page];
  return Page && <Page {...props} />;
}
