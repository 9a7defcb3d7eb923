/*
 * Tests the travel notice from the member's view against a practice bank: loading, deleting and
 * submitting it, and the list of countries. Answers that differ from the bank's usual ones are set
 * up with `disturb` before the step that triggers the request. The helpers open the screen,
 * confirm a deletion and check which route is current. The last test calls `listCountries`
 * directly and needs no screen.
 */
import { StackActions } from '@react-navigation/native';
import { act, screen, userEvent, waitFor } from '@testing-library/react-native';
import { navigation, openScreen } from 'testing/openScreen';
import { setupPracticeBank } from 'testing/practiceBank';
import { useCreateTravelNote } from '@/hooks/cardTravelNotes/travelNoteRequests';
import { Button } from '@/ui/buttons/Button';
import { listCountries } from './countries/countries';
import { CardTravelNoteScreen } from './TravelNoteScreen';

const bank = setupPracticeBank();

const path = 'cards/card-ada-debit/travel_note/';
/** A travel notice without countries, which some banks don't return. */
const NOTE = { start_date: '2027-03-03', end_date: '2027-03-10' };

/**
 * Prepares the answer to a request for the notice. The status defaults to 200, and the body stays
 * the same for an error status.
 */
const answerOnce = (status = 200) =>
  bank.disturb({ path, method: 'GET', answer: { status, body: { results: [NOTE], count: 1 } } });

/**
 * The answer has to be prepared before the screen opens, because opening it fetches the notice.
 * `below` puts two screens under it, so that closing it leads to `CardDetails`.
 */
async function openNotice(status?: number) {
  await answerOnce(status);
  const surroundings = { member: 'ada', below: ['Cards' as const, 'CardDetails' as const] };
  await openScreen('CardTravelNote', CardTravelNoteScreen, { id: 'card-ada-debit' }, surroundings);
}

/**
 * Goes through the whole confirmation. The expected text also checks the date format: 2027-03-03
 * to 2027-03-10 becomes "March 3-10, 2027".
 */
async function deleteNotice() {
  await userEvent.press(await screen.findByRole('button', { name: 'Delete' }));
  await screen.findByText('Are you sure you want to delete your travel notice for March 3-10, 2027?');
  await userEvent.press(screen.getByTestId('confirmation-drawer-confirm'));
}

/**
 * Waits instead of comparing at once, since navigation follows the bank's answer with a delay.
 */
const expectRoute = (name: string) => waitFor(() => expect(navigation.getCurrentRoute()?.name).toBe(name));

test('the travel notice screen closes after a successful deletion, but not after a failed one', async () => {
  await openNotice();
  // Both answers are set up before the button is pressed: first the failing deletion, then the
  // notice for the fetch that follows it.
  await bank.disturb({ path, method: 'DELETE', answer: { status: 503 } });
  // The outcome of the deletion is unknown, so the notice is fetched again.
  await answerOnce();
  await deleteNotice();
  await screen.findByText('We could not delete the travel notice. Please try again.');
  await expectRoute('CardTravelNote');
  // The screen is still open after the failure, so the same steps run again, now with a deletion
  // that succeeds.
  await bank.disturb({ path, method: 'DELETE', answer: { status: 204 } });
  await deleteNotice();
  await expectRoute('CardDetails');
});

test('a travel notice that is deleted after the member went back doesn’t close another screen', async () => {
  await openNotice();
  // The held answer keeps the deletion pending while the member leaves the screen.
  await bank.disturb({ path, method: 'DELETE', isHeld: true, answer: { status: 204 } });
  await deleteNotice();
  // Two requests mean that the notice was loaded and the deletion has been sent. Going back
  // earlier could unmount the screen before it sends anything.
  await waitFor(async () => expect(await bank.requests(path)).toHaveLength(2));
  await act(async () => navigation.goBack());
  // Releases the held answer. The success message still appears, but the route must stay
  // `CardDetails` and not go back once more to `Cards`.
  await bank.goOn();
  await screen.findByText('Travel notice deleted.');
  await expectRoute('CardDetails');
});

test('a failed request for the travel notice shows an error with a retry instead of the form', async () => {
  await openNotice(503);
  const notice = await screen.findByText('We cannot load your travel notice. Please tap to try again.');
  expect(screen.queryByRole('button', { name: 'Submit travel note' })).toBeNull();
  // No further answer is prepared, so the retry gets the practice bank's own one and the form
  // replaces the error.
  await userEvent.press(notice);
  expect(await screen.findByRole('button', { name: 'Submit travel note' })).toBeOnTheScreen();
});

test('two cards in the navigation stack have separate travel notice forms', async () => {
  await openScreen('CardTravelNote', CardTravelNoteScreen, { id: 'card-ada-debit' }, { member: 'ada' });
  // Submitting the empty form leaves an error in the first card's form, which serves as a marker
  // for its state.
  await userEvent.press(await screen.findByRole('button', { name: 'Submit travel note' }));
  await screen.findByText('Destination required.');
  // `push` adds a second screen of the same route and keeps the first one mounted below, whereas
  // `navigate` could reuse the existing one.
  await act(async () => navigation.dispatch(StackActions.push('CardTravelNote', { id: 'card-ada-travel' })));
  await screen.findByRole('button', { name: 'Submit travel note' });
  expect(screen.queryByText('Destination required.')).toBeNull();
  await act(async () => navigation.goBack());
  // The error is still there after going back, so the second form neither shared nor reset the
  // state of the first.
  expect(screen.getByText('Destination required.')).toBeOnTheScreen();
});

/**
 * Calls the request hook without the form, so the cases below depend only on how an error response
 * is handled.
 */
function Sender() {
  const { send } = useCreateTravelNote('card-ada-debit');
  return <Button label="Send" onPress={() => send({ ...NOTE, travel_destination_codes: ['DE', 'FR'] })} />;
}

// In each case the POST fails with 409 and the notices are then fetched to find out whether the
// bank has this one. DE and FR are sent, so FR and DE in reverse order still match, missing
// countries match by dates alone, and ES doesn't.
test.each([
  ['counts as placed if the bank already has it', ['FR', 'DE'], 'Travel notice placed.'],
  ['counts as placed if the bank has the same dates and returns no countries', undefined, 'Travel notice placed.'],
  ['shows an error if the bank has other countries', ['ES'], 'We could not add the travel notice. Please try again.'],
])('after an error response, a travel notice %s', async (_name, codes, text) => {
  const results = [{ ...NOTE, travel_destination_codes: codes }];
  await bank.disturb({ path, method: 'POST', answer: { status: 409 } });
  await bank.disturb({ path, method: 'GET', answer: { status: 200, body: { results, count: 1 } } });
  await openScreen('CardTravelNote', Sender, { id: 'card-ada-debit' }, { member: 'ada', below: ['CardDetails'] });
  await userEvent.press(screen.getByRole('button', { name: 'Send' }));
  expect(await screen.findByText(text)).toBeVisible();
});

test('the countries for a travel notice are in the member’s language, without excluded countries', () => {
  const find = (language: string, id: string) => listCountries(language, ['DE']).find((country) => country.id === id);
  expect(find('es', 'ES')).toEqual({ id: 'ES', flag: '🇪🇸', label: 'España' });
  // There are no names for the language `de`, so English is used, where the short name "China"
  // replaces the official one.
  expect(find('de', 'CN')?.label).toBe('China');
  expect(find('en', 'DE')).toBeUndefined();
});
