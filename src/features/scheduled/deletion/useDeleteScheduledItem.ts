import { useEffect, useState } from 'react';
import { useCloseThisScreen } from '@/hooks/navigation/useCloseThisScreen';
import { useFreezer } from '@/hooks/useFreezer';
import { DrawerEventNames, type DrawerScreenDescriptor, useDrawer } from '@/ui/drawers';
import type { Deletion } from './DeleteDrawers';

/** Delay before the screen closes, so that the drawer's animation and the toast are visible first. */
const LEAVE_AFTER_MS = 350;

/**
 * Returns the stored item, and a function that opens a drawer for deleting it. While the drawer is open, the returned
 * item ignores changes in the store, so that it stays visible after its record is removed.
 */
export function useDeleteScheduledItem<Item, Deleted>(
  stored: Item,
  createDrawer: (item: Item) => DrawerScreenDescriptor<Deletion<Deleted>>,
) {
  const close = useCloseThisScreen();
  const { value: item, freeze, thaw } = useFreezer(stored);
  const drawer = useDrawer([createDrawer(item)]);
  const [isDeleted, setIsDeleted] = useState(false);

  useEffect(() => {
    drawer.on(DrawerEventNames.onError, thaw);
    drawer.on(DrawerEventNames.onSuccess, () => setIsDeleted(true));
  }, [drawer, thaw]);

  useEffect(() => {
    if (!isDeleted) {
      return;
    }
    const timer = setTimeout(close, LEAVE_AFTER_MS);
    return () => clearTimeout(timer);
  }, [isDeleted, close]);

  const open = () => {
    freeze();
    drawer.open();
  };
  return { item, open };
}
