/*
 * Loads, places and deletes the travel notices of a card and keeps the store in step with the
 * bank. The three hooks share one URL per card and differ in the HTTP method. Where the outcome of
 * a change is in doubt, the list of notices is fetched and searched for the expected result. After
 * a successful change, the member is taken back and the event is logged.
 */
import { logFirebaseEvent } from '@/analytics';
import { useL10n } from '@/l10n';
import { type Action, assertHasAnyField, matchesSentValues, useAppDispatch, useStoredRequest } from '@/library';
import { actions, type TravelNote } from '@/store/slices/cardTravelNotes';
import { useGoBackIfFocused } from '../navigation/useGoBackIfFocused';

/**
 * Delay before a deleted notice is removed from the store. Its screen would otherwise show the form for a new notice.
 */
const LEAVE_MS = 100;

const getUrl = (cardId: string) => `cards/${cardId}/travel_note/`;

const API = {
  getTravelNote: (cardId: string): Action => ({ url: getUrl(cardId), options: { method: 'GET' } }),
  createTravelNote: (cardId: string, payload: TravelNote): Action => ({
    url: getUrl(cardId),
    options: { method: 'POST', payload },
  }),
  // The reply isn't read as JSON, so the store is updated in `onSuccess` of `useDeleteTravelNote`
  // instead of from the reply.
  deleteTravelNote: (cardId: string): Action => ({
    url: getUrl(cardId),
    options: { method: 'DELETE', payload: {}, isJsonResponse: false },
  }),
};

interface TravelNotesReply {
  results: TravelNote[];
  count: number;
}

/**
 * The reply doesn't name its card at the top level, so the id is added here for the store. The
 * other requests reuse this pair as their way to look up the current notices.
 */
const createFetchTravelNotes = (card_id: string) => ({
  action: () => API.getTravelNote(card_id),
  store: ({ results }: TravelNotesReply) => actions.receive({ card_id, active_travel_notes: results }),
});

export function useGetTravelNote() {
  return useStoredRequest({
    action: API.getTravelNote,
    store: (reply: TravelNotesReply, [cardId]) => createFetchTravelNotes(cardId).store(reply),
    // A count of 1 logs "1 active travel notice", while 0 and 2 get the plural.
    onData: ({ count }) =>
      logFirebaseEvent('view_travel_notice', `${count} active travel notice${count === 1 ? '' : 's'}`),
  });
}

export function useCreateTravelNote(cardId: string) {
  const { t } = useL10n();
  const goBack = useGoBackIfFocused();
  return useStoredRequest({
    action: (note: TravelNote) => API.createTravelNote(cardId, note),
    // The reply is the new notice alone. It is wrapped in a list, the form in which fetched
    // notices are stored.
    store: (note: TravelNote) => actions.receive({ card_id: cardId, active_travel_notes: [note] }),
    whenInDoubt: {
      ...createFetchTravelNotes(cardId),
      checkReply: ({ start_date, end_date }) => assertHasAnyField(start_date, end_date),
      findReply: ({ active_travel_notes }, [sent]) => {
        const { travel_destination_codes: _untold, ...dates } = sent;
        // Some banks don't return the countries of a notice. Then only the dates are compared.
        return active_travel_notes.find((note) =>
          matchesSentValues(note, note.travel_destination_codes?.length ? sent : dates),
        );
      },
    },
    messaging: {
      toast: {
        success: t('card-controls-toast-success-create-travel-notice', 'Travel notice placed.'),
        error: t(
          'card-controls-toast-error-create-travel-notice',
          'We could not add the travel notice. Please try again.',
        ),
      },
    },
    onSuccess: () => {
      logFirebaseEvent('add_travel_notice');
      goBack();
    },
  });
}

export function useDeleteTravelNote(cardId: string) {
  const { t } = useL10n();
  const dispatch = useAppDispatch();
  const goBack = useGoBackIfFocused();
  return useStoredRequest({
    action: () => API.deleteTravelNote(cardId),
    whenInDoubt: {
      ...createFetchTravelNotes(cardId),
      // An empty list shows that the deletion took effect. If a notice is still listed, it counts
      // as not done.
      findReply: ({ active_travel_notes }) => active_travel_notes.length === 0,
    },
    messaging: {
      toast: {
        success: t('card-controls-toast-success-delete-travel-notice', 'Travel notice deleted.'),
        error: t(
          'card-controls-toast-error-delete-travel-notice',
          'We could not delete the travel notice. Please try again.',
        ),
      },
    },
    onSuccess: () => {
      goBack();
      logFirebaseEvent('delete_travel_notice');
      // Runs after `goBack`, and no cleanup cancels the timer, so the notice is also removed when
      // the screen has unmounted by then.
      setTimeout(() => dispatch(actions.delete(cardId)), LEAVE_MS);
    },
  });
}
