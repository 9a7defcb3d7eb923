import { useEffect } from 'react';
import { useSelector } from 'react-redux';
import { useGetTravelNote } from '@/hooks/cardTravelNotes/travelNoteRequests';
import type { ScreenProps } from '@/hooks/navigation/routes';
import { selectCardTravelNote } from '@/store/slices/cardTravelNotes';
import { RowLoader } from '@/ui/lists/RowLoader';
import { FormScreen } from '@/ui/screens/FormScreen';
import { Colors } from '@/ui/theme/Colors';
import { AddTravelNoteScreen } from './AddTravelNoteScreen';
import { EditTravelNoteScreen } from './EditTravelNoteScreen';

declare module '@/hooks/navigation/routes' {
  interface ScreenParameters {
    CardTravelNote: { id: string };
  }
}

/** Tells the bank of a trip, so that it expects the card there. */
export function CardTravelNoteScreen({ route }: ScreenProps<'CardTravelNote'>) {
  const { id } = route.params;
  const { send, status } = useGetTravelNote();
  useEffect(() => send(id), [send, id]);
  const note = useSelector(selectCardTravelNote(id));
  if (status !== 'success') {
    return (
      <FormScreen backgroundColor={Colors.NEUTRAL_GREY}>
        <RowLoader count={3} nestedPaddingFactor={1} />
      </FormScreen>
    );
  }
  return note ? <EditTravelNoteScreen cardId={id} note={note} /> : <AddTravelNoteScreen cardId={id} />;
}
