/*
 * Keeps the active travel notes of each card under the card's id. A reply is read in the `prepare`
 * step and then replaces the card's whole list, without touching other cards. The selector exposes
 * only the first note of that list.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { createRecordReader, reuseEqualParts } from '@/library';

/** Dates and destinations of a trip on which the card will be used. */
export interface TravelNote {
  start_date?: string;
  end_date?: string;
  travel_destination_codes?: string[];
}

interface CardTravelNotes {
  card_id: string;
  active_travel_notes: TravelNote[];
}

const readNotes = createRecordReader<CardTravelNotes>({
  card_id: 'id',
  active_travel_notes: [
    createRecordReader<TravelNote>({
      'start_date?': 'text',
      'end_date?': 'text',
      'travel_destination_codes?': ['text'],
    }),
  ],
});

const initialState: { travelNotesById: Record<string, TravelNote[]> } = { travelNotesById: {} };

/**
 * Shared by two actions, `receive` and `update`, which differ only in their type. An update must
 * therefore carry all active notes of the card, because notes that it omits are dropped.
 */
const receive = {
  prepare: (notes: CardTravelNotes) => ({ payload: readNotes(notes) }),
  reducer({ travelNotesById }: typeof initialState, { payload }: PayloadAction<CardTravelNotes>) {
    // For a card without stored notes, the first argument is undefined.
    travelNotesById[payload.card_id] = reuseEqualParts(travelNotesById[payload.card_id], payload.active_travel_notes);
  },
};

const slice = createSlice({
  name: 'cardTravelNotes',
  initialState,
  reducers: {
    receive,
    update: receive,
    delete({ travelNotesById }, { payload: cardId }: PayloadAction<string>) {
      delete travelNotesById[cardId];
    },
  },
});

export const { actions, reducer } = slice;

/** Creates a selector for the card's first travel note. */
export function selectCardTravelNote(cardId: string) {
  // Undefined both for a card without an entry and for one with an empty list.
  return (state: { cardTravelNotes: typeof initialState }): TravelNote | undefined =>
    state.cardTravelNotes.travelNotesById[cardId]?.[0];
}
