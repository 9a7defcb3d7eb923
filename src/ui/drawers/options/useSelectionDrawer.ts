/*
 * Opens a drawer for selecting one option from a list and forwards each "choose" event to
 * `onSelect`. The drawer page owns the selection while it is open.
 */
import { useEffect } from 'react';
import type { DrawerController, DrawerScreenDescriptor } from '../protocol';
import { useDrawer } from '../useDrawer';
import { SelectionDrawer } from './SelectionDrawer';
import type { Selection } from './SelectionList';

interface SelectionDrawerArguments extends Selection {
  title: string;
  /** Called when the drawer opens, and after each change. The id is empty after deselection. */
  onSelect(id: string): void;
}

export function useSelectionDrawer({ onSelect, title, ...selection }: SelectionDrawerArguments): DrawerController {
  // The parameters are read when the drawer opens. New `options` or a new `choice` take effect at
  // the next opening.
  const screen: DrawerScreenDescriptor<Selection> = {
    routeName: 'SelectionDrawer',
    component: SelectionDrawer,
    initialParams: selection,
    title,
  };
  const drawer = useDrawer([screen]);
  // Runs again whenever `onSelect` changes, so the listener never calls an outdated callback.
  useEffect(() => {
    drawer.on('choose', ({ choice }: { choice: string }) => onSelect(choice));
  }, [drawer, onSelect]);
  return drawer;
}
