import { type DrawerController, useDrawer } from '@/ui/drawers';

export function useNewACHRecipientDrawer(): DrawerController {
  return useDrawer([]);
}
