import { useEffect } from 'react';
import type { DrawerController, DrawerScreenDescriptor } from '../protocol';
import { useDrawer } from '../useDrawer';
import { SelectionDrawer } from './SelectionDrawer';
import type { Selection } from './SelectionList';

interface SelectionDrawerArguments extends Selection {
  title: string;
  /** Is given the current choice as soon as the drawer shows, and an empty text when a choice is taken back. */
  onSelect(id: string): void;
}

/** Lets the member choose one of a list. */
export function useSelectionDrawer({ onSelect, title, ...selection }: SelectionDrawerArguments): DrawerController {
  const screen: DrawerScreenDescriptor<Selection> = {
    routeName: 'SelectionDrawer',
    component: SelectionDrawer,
    initialParams: selection,
    title,
  };
  const drawer = useDrawer([screen]);
  useEffect(() => {
    drawer.on('choose', ({ choice }: { choice: string }) => onSelect(choice));
  }, [drawer, onSelect]);
  return drawer;
}
