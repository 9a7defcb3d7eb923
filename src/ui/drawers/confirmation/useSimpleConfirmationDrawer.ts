/*
 * Puts the confirmation page into a drawer and tells it about later changes of `loading`. The page
 * copies `loading` into its state only when it mounts, so an effect here emits each change as an
 * event, which the page listens for.
 */
import { useEffect } from 'react';
import { usePrevious } from '@/library';
import type { DrawerController, DrawerScreenDescriptor } from '../protocol';
import { useDrawer } from '../useDrawer';
import { LOADING_EVENT, type SimpleConfirmation, SimpleConfirmationDrawer } from './SimpleConfirmationDrawer';

/** Returns a drawer in which the member confirms an action. Without a `title`, the drawer has no header. */
export function useSimpleConfirmationDrawer({
  title,
  ...confirmation
}: SimpleConfirmation & { title?: string }): DrawerController {
  const { loading } = confirmation;
  const screen: DrawerScreenDescriptor<SimpleConfirmation> = {
    routeName: 'SimpleConfirmationDrawer',
    component: SimpleConfirmationDrawer,
    initialParams: confirmation,
  };
  const drawer = useDrawer([screen], { title });

  const previous = usePrevious(loading);
  useEffect(() => {
    // Only a defined previous value counts, so callers pass `loading: false` before the request
    // starts. The values false, true, false then emit true and false, and the page takes the
    // second event as the end of the request.
    if (previous !== undefined && previous !== loading) {
      drawer.emit(LOADING_EVENT, Boolean(loading));
    }
  }, [drawer, previous, loading]);
  return drawer;
}
