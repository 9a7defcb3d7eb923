/*
 * Provides hooks for drawers in which the member selects accounts or cards. Each hook splits
 * `title` and `onUpdate` from the selection params, describes its screen, and leaves the rest to
 * `useChecklistDrawer`, which creates the drawer and listens for "update". The caller gets the
 * controller to open the drawer with.
 */
import { useEffect } from 'react';
import type { DrawerController, DrawerScreenDescriptor } from '../protocol';
import { useDrawer } from '../useDrawer';
import { type AccountSelection, AccountSelectionDrawer } from './AccountSelectionDrawer';
import { type CardSelection, CardSelectionDrawer } from './CardSelectionDrawer';

interface ChecklistOpener {
  title: string;
  /** Called with the selected ids when the drawer opens, and after each change. */
  onUpdate(ids: string[]): void;
}

function useChecklistDrawer<Params extends object>(
  screen: DrawerScreenDescriptor<Params>,
  onUpdate: ChecklistOpener['onUpdate'],
): DrawerController {
  const drawer = useDrawer([screen]);
  // Runs again if the caller passes a new `onUpdate`, so that the latest callback is registered.
  useEffect(() => {
    drawer.on('update', ({ choices }: { choices: string[] }) => onUpdate(choices));
  }, [drawer, onUpdate]);
  return drawer;
}

/**
 * `onUpdate` stays out of `initialParams`: the screen reports its selection only through the
 * event.
 */
export function useAccountSelectionDrawer({ onUpdate, title, ...selection }: AccountSelection & ChecklistOpener) {
  const screen: DrawerScreenDescriptor<AccountSelection> = {
    routeName: 'AccountSelectionDrawer',
    component: AccountSelectionDrawer,
    initialParams: selection,
    title,
  };
  return useChecklistDrawer(screen, onUpdate);
}

export function useCardSelectionDrawer({ onUpdate, title, ...selection }: CardSelection & ChecklistOpener) {
  const screen: DrawerScreenDescriptor<CardSelection> = {
    routeName: 'CardSelectionDrawer',
    component: CardSelectionDrawer,
    initialParams: selection,
    title,
  };
  return useChecklistDrawer(screen, onUpdate);
}
