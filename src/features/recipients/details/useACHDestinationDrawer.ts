import { useL10n } from '@/l10n';
import { entities, isAchRecipient } from '@/library';
import { type DrawerController, type DrawerScreenDescriptor, useDrawer } from '@/ui/drawers';
import { ACHDestination, type ACHDestinationParams } from './ACHDestination';

interface Options {
  /** Defaults to the recipient who is selected for the next ACH payment. */
  recipient?: entities.recipients.RecipientRecord;
  /** Opens the drawer for editing, even if the recipient has no ACH details yet. */
  isEditing?: boolean;
}

/** Returns the drawer for a recipient's ACH and wire details. It emits "onSuccess" after saving. */
export function useACHDestinationDrawer({ recipient, isEditing = false }: Options = {}): DrawerController {
  const { t } = useL10n();
  const selected = entities.recipients.useSelectedRecipient();
  const shown = recipient ?? selected;
  const isChange = isEditing || isAchRecipient(shown);
  const page: DrawerScreenDescriptor<ACHDestinationParams> = {
    routeName: 'ACHDestination',
    component: ACHDestination,
    initialParams: { recipientId: shown?.id ?? '', isEditing: isChange },
    title: isChange
      ? t('ach-payments-ach-destination-drawer-title-edit', 'Edit recipient')
      : shown?.name || t('ach-payments-ach-destination-drawer-title-default', 'Add payment details'),
    fullScreen: true,
    disableDefaultBottomPadding: true,
  };
  return useDrawer(shown ? [page] : []);
}
