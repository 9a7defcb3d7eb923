import { useContext } from 'react';
import type { DrawerScreenProps } from '../protocol';
import { AddAccountContext, type AddAccountPages } from './AddAccountContext';

export interface AddAccountPageParams {
  page: Exclude<keyof AddAccountPages, 'AddAccountButton'>;
}

/** Loads the module of a page only when the member opens that page. */
export function AddAccountPage(props: DrawerScreenProps<AddAccountPageParams>) {
  const Page = useContext(AddAccountContext)?.()[props.route.params.page];
  return Page && <Page {...props} />;
}
