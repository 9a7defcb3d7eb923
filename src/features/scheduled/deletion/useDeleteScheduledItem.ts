import { useEffect, useState } from 'react';
import { useCloseThisScreen } from '@/hooks/navigation/useCloseThisScreen';
import { useFreezer } from '@/hooks/useFreezer';
import { DrawerEventNames, type DrawerScreenDescriptor, useDrawer } from '@/ui/drawers';
import type { Deletion } from './DeleteDrawers';

/** Lets the member see the drawer go, and the notice come. */
const LEAVE_AFTER_MS = 350;

/**
 * Shows an item of which the store may lose its record. Once the member has asked to delete it, it stays as it was until
 * that has failed, or until the screen is left because it has worked.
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
