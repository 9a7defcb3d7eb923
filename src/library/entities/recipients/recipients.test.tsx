/*
 * Runs the recipient hooks against a simulated bank and a real store. The later tests concern
 * lists that are older than a save: `bank.disturb` supplies outdated or unusual answers, and a
 * mocked clock skips the minute during which local changes outweigh the list. The tests check
 * either what the store contains afterwards or what was sent to the bank.
 */
import { act, screen, waitFor } from '@testing-library/react-native';
import { View } from 'react-native';
import { setupPracticeBank } from 'testing/practiceBank';
import { createTestStore, renderAppHook, renderInApp, signIn } from 'testing/renderApp';
import { useACHDestinationForm, useRecipientProfileForm, useWireDestinationForm } from './formHooks';
import { useDeleteRecipient, useFetchRecipients } from './hooks';

const bank = setupPracticeBank();

/** Renders a hook for Carl, whose business has recipients. */
async function open<Result>(useHook: () => Result) {
  const store = createTestStore();
  await signIn(store, 'carl');
  const fetching = await renderAppHook(useFetchRecipients, store);
  await act(async () => fetching.result.current.send());
  // The list has to be stored before the tested hook is rendered, so that its form starts with the
  // recipient's details.
  await waitFor(() => expect(store.getState().recipients.byId).toHaveProperty('recipient-mill'));
  const { result } = await renderAppHook(useHook, store);
  return { store, result, recipients: () => store.getState().recipients.byId };
}

test('a recipient with pending payments cannot be deleted', async () => {
  const { store, result, recipients } = await open(useDeleteRecipient);
  // The hook renders nothing itself, so an empty screen with the same store is needed for the
  // toasts to appear on.
  await renderInApp(<View />, store);
  await act(async () => result.current.deleteRecipient('recipient-mill'));
  expect(await screen.findByText('You cannot delete this recipient due to pending payment(s).')).toBeOnTheScreen();
  await act(async () => result.current.deleteRecipient('recipient-carver'));
  expect(await screen.findByText('Recipient deleted.')).toBeOnTheScreen();
  // The refused deletion leaves its recipient in the store, and only the accepted one removes an
  // entry.
  expect(Object.keys(recipients())).toEqual(['recipient-mill', 'recipient-printer', 'recipient-beekeeper']);
});

test('a change of the name or nickname of a recipient keeps their account details', async () => {
  const { result, recipients } = await open(() => useRecipientProfileForm('recipient-mill'));
  const before = recipients()['recipient-mill'];
  await act(() => result.current.form.setFieldValue('nickname', 'Looms'));
  await act(async () => expect(await result.current.handleSubmit()).toBe('saved'));
  // Comparing the whole record shows that merging the reply changed the nickname and nothing else.
  expect(recipients()['recipient-mill']).toEqual({ ...before, nickname: 'Looms' });
  // `toMatchObject` also compares the length of an array, so this proves that there was exactly
  // one request.
  expect(await bank.requests('recipients/recipient-mill/')).toMatchObject([{ method: 'PUT' }]);
});

test('the wire form can reject a PO box as the address', async () => {
  const { result } = await open(() => useWireDestinationForm('recipient-carver', true));
  await act(() => result.current.form.setFieldValue('address.streetAddress', 'PO Box 118'));
  // The exact comparison also shows that the stored values of the other fields pass the stricter
  // schema.
  expect(result.current.form.errors).toEqual({ address: { streetAddress: 'Address must not be a P.O. Box' } });
});

test('an empty response to a save keeps the account details of a recipient', async () => {
  const { result, recipients } = await open(() => useACHDestinationForm('recipient-mill'));
  const before = recipients()['recipient-mill'];
  // Without a stored account number, the comparison at the end would prove nothing.
  expect(before?.ach_destination).toHaveProperty('account_number');
  await bank.disturb({ path: 'ach_details/', answer: { status: 204 } });
  // The 204 has no account number to store. The save still counts as successful, because the list
  // of recipients contains the same details as the form.
  await act(async () => expect(await result.current.handleSubmit()).toBe('saved'));
  expect(recipients()['recipient-mill']).toEqual(before);
});

test('a recipient list that was requested before a save does not restore the previous account number', async () => {
  const { result, recipients } = await open(() => ({
    details: useACHDestinationForm('recipient-mill'),
    fetching: useFetchRecipients(),
  }));
  // Captured before the edit, so this answer still has the previous account number.
  const answer = { status: 200, body: { results: Object.values(recipients()) } };
  await bank.disturb({ path: 'recipients/', isHeld: true, answer });
  // Starts the request but doesn't wait for its answer, which is held back until after the save.
  await act(async () => result.current.fetching.send());
  await act(() => result.current.details.form.setFieldValue('accountNumber', '5512009'));
  await act(async () => expect(await result.current.details.handleSubmit()).toBe('saved'));
  await bank.goOn();
  // The late answer must have been processed before the store is checked, or the test would pass
  // too early.
  await waitFor(() => expect(result.current.fetching.loading).toBe(false));
  expect(recipients()['recipient-mill']?.ach_destination?.account_number).toBe('5512009');
});

const MINUTE_MS = 60_000;

// The account number is first corrected from 30770155 to 5512009, and then only the city is
// edited. The account number in the last request therefore comes from the list, as adjusted by
// recent changes. A list with 30770155 is outdated within the minute, whereas 5512010 is neither
// the old nor the corrected number and so must be a colleague's.
test.each([
  ['keeps the corrected account number if the list is the one from before the correction', {}, 0, '5512009'],
  ['keeps the account number that a colleague has changed since', { account_number: '5512010' }, 0, '5512010'],
  ['uses the account number in the list after more than a minute', {}, MINUTE_MS, '30770155'],
])('changing the address of a wire account %s', async (_name, changes, passedMs, expected) => {
  const { result, recipients } = await open(() => ({
    wire: useWireDestinationForm('recipient-carver'),
    ach: useACHDestinationForm('recipient-carver'),
  }));
  const earlier = Object.values(recipients());
  const answer = { status: 200, body: { results: earlier } };
  // Two answers are needed because both the wire and the ACH save read the list first.
  await bank.disturb({ path: 'recipients/', times: 2, answer });
  await act(() => result.current.wire.form.setFieldValue('accountNumber', '5512009'));
  await act(async () => expect(await result.current.wire.handleSubmit()).toBe('saved'));
  // Saves a second change to the same recipient, which must not make the store forget the
  // corrected wire account.
  await act(() =>
    result.current.ach.form.setValues({
      accountNumber: '5512009',
      routingNumber: '011600062',
      accountType: 'Personal checking',
    }),
  );
  await act(async () => expect(await result.current.ach.handleSubmit()).toBe('saved'));

  // Builds the list from the records before the correction, so without `changes` it contains the
  // old account number.
  const results = earlier.map(({ fedwire_destination: wire, ...others }) => ({
    ...others,
    fedwire_destination: wire && { ...wire, ...changes },
  }));
  await bank.disturb({ path: 'recipients/', answer: { status: 200, body: { results } } });
  const now = Date.now();
  // Stops the clock at the chosen moment. Lists are stamped with `Date.now()` when they are
  // stored, so no real waiting is needed.
  const clock = jest.spyOn(Date, 'now').mockImplementation(() => now + passedMs);
  await act(() => result.current.wire.form.setFieldValue('address.city', 'Barre Town'));
  await act(async () => expect(await result.current.wire.handleSubmit()).toBe('saved'));
  clock.mockRestore();
  // Checks the last request rather than the store, because the point is which account number was
  // sent along with the new city.
  expect((await bank.requests('fedwire_destinations/fedwire-carver/')).at(-1)).toMatchObject({
    body: { account_number: expected, address: { city: 'Barre Town' } },
  });
});

test('a new recipient and a corrected account are kept for a minute if the server doesn’t list them yet', async () => {
  const { result, recipients } = await open(() => ({
    wire: useWireDestinationForm('recipient-carver'),
    profile: useRecipientProfileForm(),
    fetching: useFetchRecipients(),
  }));
  const earlier = Object.values(recipients());
  await act(() => result.current.profile.form.setValues({ name: 'Nils Lindqvist', nickname: '', type: 'person' }));
  await act(async () => expect(await result.current.profile.handleSubmit()).toBe('saved'));
  await act(() => result.current.wire.form.setFieldValue('accountNumber', '5512009'));
  await act(async () => expect(await result.current.wire.handleSubmit()).toBe('saved'));
  const fetchEarlierList = async () => {
    // Leaving out the first recipient shows that the list still counts for everything that wasn't
    // changed recently: that recipient has to disappear.
    await bank.disturb({ path: 'recipients/', answer: { status: 200, body: { results: earlier.slice(1) } } });
    await act(async () => result.current.fetching.send());
    await waitFor(() => expect(result.current.fetching.loading).toBe(false));
    const account = recipients()['recipient-carver']?.fedwire_destination?.account_number;
    return { account, names: Object.values(recipients()).map(({ name }) => name) };
  };
  const listed = earlier.slice(1).map(({ name }) => name);
  // Within the minute, the new recipient and the corrected account survive a list that has
  // neither.
  expect(await fetchEarlierList()).toEqual({ account: '5512009', names: [...listed, 'Nils Lindqvist'] });
  const now = Date.now();
  const clock = jest.spyOn(Date, 'now').mockImplementation(() => now + MINUTE_MS);
  // After the minute, the same list is believed: the new recipient is gone and the account number
  // is the earlier one.
  expect(await fetchEarlierList()).toEqual({ account: '30770155', names: listed });
  clock.mockRestore();
});
