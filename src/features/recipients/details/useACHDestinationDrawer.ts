import type { entities } from '@/library';
import { type DrawerController, useDrawer } from '@/ui/drawers';

export function useACHDestinationDrawer(_options: {
  recipient?: entities.recipients.RecipientRecord;
  isEditing?: boolean;
}): DrawerController {
  return useDrawer([]);
}
