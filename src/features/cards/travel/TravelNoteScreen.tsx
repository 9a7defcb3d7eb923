/*
 * Chooses between viewing a card's travel notice and adding one. The notice is requested from the
 * bank but read from the store, so the screen switches by itself when a notice appears there or is
 * removed.
 */
import { useSelector } from 'react-redux';
import { useGetTravelNote } from '@/hooks/cardTravelNotes/travelNoteRequests';
import type { ScreenProps } from '@/hooks/navigation/routes';
import { useFetchIfMissing } from '@/hooks/useLastOutcome';
import { useL10n } from '@/l10n';
import { modules } from '@/library';
import { selectCardTravelNote } from '@/store/slices/cardTravelNotes';
import { ListPlaceholder } from '@/ui/lists/ListPlaceholder';
import { FormScreen } from '@/ui/screens/FormScreen';
import { Colors } from '@/ui/theme/Colors';
import { AddTravelNoteScreen } from './AddTravelNoteScreen';
import { EditTravelNoteScreen } from './EditTravelNoteScreen';

const { createTravelNoteForm } = modules.travelNotes;

declare module '@/hooks/navigation/routes' {
  interface ScreenParameters {
    CardTravelNote: { id: string };
  }
}

/** Travel notice for a card, so that the bank doesn't block payments abroad. */
export function CardTravelNoteScreen({ route }: ScreenProps<'CardTravelNote'>) {
  const { id } = route.params;
  const { t } = useL10n();
  // False means that the request is never skipped, even if the store already has a notice.
  const { outcome, reload } = useFetchIfMissing(false, useGetTravelNote(), id);
  const note = useSelector(selectCardTravelNote(id));
  // A stored notice is shown without waiting for the answer. Without one, only an answer proves
  // that none exists, so a pending or failed request must not lead to the form for a new notice.
  if (outcome !== 'answered' && !note) {
    return (
      <FormScreen backgroundColor={Colors.NEUTRAL_GREY} title={t('card-controls-title-travel-notice', 'Travel Notice')}>
        <ListPlaceholder
          outcome={outcome}
          errorMessage={t(
            'card-controls-error-get-travel-notice',
            'We cannot load your travel notice. Please tap to try again.',
          )}
          reload={reload}
        />
      </FormScreen>
    );
  }
  if (note) {
    return <EditTravelNoteScreen cardId={id} note={note} />;
  }
  return (
    // Each screen needs its own form, because the notice of another card may be open in the navigation stack.
    <createTravelNoteForm.Provider>
      <AddTravelNoteScreen cardId={id} />
    </createTravelNoteForm.Provider>
  );
}
