import { useEffect, useRef } from 'react';
import { useDeleteTravelNote } from '@/hooks/cardTravelNotes/travelNoteRequests';
import { useL10n } from '@/l10n';
import { useSimpleConfirmationDrawer } from '@/ui/drawers';
import type { SectionAction } from '../parts/CardControlFormSection';

/** Returns a button that deletes a travel notice after a confirmation. */
export function useDeleteTravelNoteDrawer(cardId: string, travelNoteDateRange: string): SectionAction {
  const { t } = useL10n();
  const { send, loading } = useDeleteTravelNote(cardId);
  const isConfirmed = useRef(false);
  const label = t('card-controls-button-delete-travel-notice', 'Delete');
  const drawer = useSimpleConfirmationDrawer({
    title: t('card-controls-title-delete-travel-note', 'Delete travel notice'),
    description: t(
      'card-controls-description-delete-travel-note',
      `Are you sure you want to delete your travel notice for ${travelNoteDateRange}?`,
      { travelNoteDateRange },
    ),
    confirmLabel: label,
    confirmAction: () => {
      isConfirmed.current = true;
    },
  });
  useEffect(() => {
    // Waits until the drawer has closed. While it is open, the screen isn't focused, and a success wouldn't close it.
    drawer.on('close', () => {
      if (isConfirmed.current) {
        isConfirmed.current = false;
        send();
      }
    });
  }, [drawer, send]);
  return { label, loading, onPress: drawer.open };
}
