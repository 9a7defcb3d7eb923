/*
 * Tests selecting, adding and editing ACH recipients together with continuing to the payment, on a
 * small screen that combines these parts. The simulated bank can refuse a request, hold it, or
 * lose its response after carrying it out, and much of the file checks what the forms do then.
 * Other tests let a colleague change the same recipient in the meantime. Where a test needs stored
 * recipients, it first waits for the list request, and it ends by checking the messages, the
 * requests sent or the screens opened.
 */
import { screen, userEvent, waitFor, within } from '@testing-library/react-native';
import type { ComponentType, PropsWithChildren } from 'react';
import { openScreen } from 'testing/openScreen';
import { setupPracticeBank } from 'testing/practiceBank';
import { createTestStore, signIn } from 'testing/renderApp';
import { tap } from 'testing/tap';
import { waitOneSecond } from 'testing/waitOneSecond';
import { SudoContext } from '@/hooks/session/SudoContext';
import { entities } from '@/library';
import { sendSigned } from '@/store/thunks/sendSigned';
import { Button } from '@/ui/buttons/Button';
import { RecipientSelection, useACHDestinationDrawer, useContinueToPayment } from '.';

const bank = setupPracticeBank();

/** Renders the recipient selection and the drawers, as the payment screens do. */
function Screen() {
  // Both recipients are read from the store, so the edit buttons are of use only after the list
  // has been fetched.
  const recipient = entities.recipients.useRecipient('recipient-carver');
  const mill = entities.recipients.useRecipient('recipient-mill');
  return (
    <>
      <RecipientSelection />
      <Button label="Continue" onPress={useContinueToPayment()} />
      <Button label="Edit" onPress={useACHDestinationDrawer({ recipient, isEditing: true }).open} />
      <Button label="Edit the mill" onPress={useACHDestinationDrawer({ recipient: mill, isEditing: true }).open} />
    </>
  );
}

const opens = (member = 'carl', wrapper?: ComponentType<PropsWithChildren>) =>
  openScreen('ACHPaymentsHome', Screen, undefined, {
    member,
    institution: { features: { ach_payments: true } },
    wrapper,
  });

const press = async (name: string | RegExp) => userEvent.press(await screen.findByRole('button', { name }));
/**
 * A function, because the drawer exists only after it has been opened. Searching inside it keeps
 * texts of the screen below, such as the selected recipient's name, out of the result.
 */
const drawer = () => within(screen.getByTestId('drawer-modal'));

async function types(label: string, text: string) {
  // Clearing first replaces a value that the form has filled in; pasting then enters the text in
  // one change.
  await userEvent.clear(screen.getByLabelText(label));
  await userEvent.paste(screen.getByLabelText(label), text);
}

test('a new recipient is selected, and the payment continues once their account is saved', async () => {
  const { opened } = await opens();
  await press('Continue');
  expect(await screen.findByText('Add recipient to continue.')).toBeOnTheScreen();
  await press('Add a recipient');
  await userEvent.press(await screen.findByRole('radio', { name: 'Person' }));
  await types('Recipient name', 'Nils Lindqvist');
  // This answer applies to one request only, so the same form succeeds when it is submitted again
  // below.
  await bank.disturb({
    path: 'recipients/',
    method: 'POST',
    answer: { status: 400, body: { id: 'invalid', message: { name: ['You pay somebody of this name.'] } } },
  });
  await press('Create recipient');
  expect(await screen.findByText('You pay somebody of this name.')).toBeOnTheScreen();
  await press('Create recipient');

  // The member doesn't press "Continue" again: the earlier press leads on to the missing account
  // details by itself.
  expect(await screen.findByText('Please add ACH account details.')).toBeOnTheScreen();
  expect(drawer().getByText('Nils Lindqvist')).toBeOnTheScreen();
  expect(screen.getByLabelText('Account number')).toHaveProp('keyboardType', 'number-pad');
  // The dash and the trailing space are deliberate, as pasted numbers often contain them. The save
  // has to succeed all the same.
  await types('Account number', '551-2009 ');
  await types('Routing number', '011600062');
  await userEvent.press(screen.getByRole('radio', { name: 'Personal checking' }));
  await press('Save');
  // Exactly one screen may have been opened, since the array must match in length.
  await waitFor(() => expect(opened).toMatchObject([{ name: 'ACHPaymentDetails' }]));
});

test('a double tap selects a recipient and doesn’t deselect them', async () => {
  await opens();
  await press('To');
  const mill = await screen.findByRole('menuitem', { name: 'Winooski Mill' });
  await userEvent.press(mill);
  // If a tap toggled the selection, this second one would undo the first.
  await userEvent.press(mill);
  // Until the menu has closed, the name could still be found in its entry instead of in the
  // selection.
  await waitFor(() => expect(screen.queryByRole('menuitem')).toBeNull());
  expect(screen.getByText('Winooski Mill')).toBeOnTheScreen();
});

test('no success message appears until both the ACH details and the wire details are saved', async () => {
  await opens();
  // The recipient to edit comes from the store, so the list must have been requested before the
  // drawer opens.
  await waitFor(async () => expect(await bank.requests('recipients/')).toHaveLength(1));
  await press('Edit');
  await types('City', 'Barre Town');
  await types('Account number', '5512009');
  const refusal = { status: 403, body: { message: 'Forbidden' } };
  await bank.disturb({ path: 'fedwire_destinations/fedwire-carver/', answer: refusal });
  await press('Save');
  expect(await screen.findByText(/^We're having trouble/)).toBeOnTheScreen();
  // The wire details are sent first, and their failure ends the attempt before the incomplete ACH
  // details are reported.
  expect(drawer().queryByText('Required')).toBeNull();

  // The wire details are saved, but the response is lost.
  await bank.disturb({ path: 'fedwire_destinations/fedwire-carver/', connection: 'cut' });
  await press('Save');
  // The two messages belong to the routing number and the account type, which are filled in next.
  // They appear now because the wire details count as saved.
  expect(await drawer().findAllByText('Required')).toHaveLength(2);
  expect(drawer().queryByText(/^We're having trouble/)).toBeNull();
  await types('Routing number', '011600062');
  await userEvent.press(screen.getByRole('radio', { name: 'Personal checking' }));
  expect(screen.queryByText('Details saved.')).toBeNull();
  await press('Save');
  expect(await screen.findByText('Details saved.')).toBeOnTheScreen();
  // Three saves lead to two wire requests, the refused one and the one whose response was lost.
  // The last save must not send these details again.
  expect(await bank.requests('fedwire_destinations/fedwire-carver/')).toHaveLength(2);
  // The single choice "Personal checking" is sent as two fields, the type and the purpose.
  expect(await bank.requests('ach_details/')).toMatchObject([
    { body: { account_type: 'checking', account_purpose: 'personal', recipient: 'recipient-carver' } },
  ]);
});

test('changing a recipient’s address keeps the account number that a colleague has changed meanwhile', async () => {
  const { store } = await opens();
  await waitFor(async () => expect(await bank.requests('recipients/')).toHaveLength(1));
  await press('Edit');
  await types('City', 'Barre Town');
  // Copies the stored recipients and changes only the wire account number, so the bank's list is
  // newer than what the open form was filled with. Recipients without wire details keep their
  // empty value.
  const results = Object.values(store.getState().recipients.byId).map(({ fedwire_destination: wire, ...others }) => ({
    ...others,
    fedwire_destination: wire && { ...wire, account_number: '5512010' },
  }));
  // Set up after the first list request, so it answers the one that is made while saving.
  await bank.disturb({ path: 'recipients/', answer: { status: 200, body: { results } } });
  await press('Save');
  expect(await screen.findByText('Details saved.')).toBeOnTheScreen();
  // The request must merge both changes: the colleague's account number and the city typed here.
  expect(await bank.requests('fedwire_destinations/fedwire-carver/')).toMatchObject([
    { body: { account_number: '5512010', address: { city: 'Barre Town' } } },
  ]);
});

async function fillsInWireDetails() {
  // The section has just been opened, so its inputs may not be there yet.
  await screen.findByLabelText('Account Number');
  // Labels are matched with their case: "Account Number" is the wire input, while "Account number"
  // is the one for ACH. Mixing them up would fill in the wrong part of the form.
  await types('Account Number', '5512009');
  await types('Routing Number', '011600062');
  await types('Street address', '12 Quarry Road');
  await types('City', 'Barre');
  await userEvent.press(screen.getByText('State'));
  // Accepts an option that starts with either the abbreviation or the full name of the state.
  await userEvent.press(await screen.findByRole('radio', { name: /^V(T|ermont)/ }));
  await types('Zip code', '05641');
}

test('an account that a colleague has just saved for a recipient is shown before it can be replaced', async () => {
  await opens();
  await waitFor(async () => expect(await bank.requests('recipients/')).toHaveLength(1));
  await press('Edit the mill');
  await userEvent.press(await screen.findByText('Wire Details'));
  await fillsInWireDetails();
  // The colleague gets a separate store, so their save reaches the bank without updating the
  // member's own copy.
  const colleague = createTestStore();
  await signIn(colleague, 'bruno');
  const address = { street_address: '1 Mill Street', street_address_2: '', city: 'Winooski', region_code: 'VT' };
  const payload = {
    recipient: 'recipient-mill',
    account_number: '7700481518',
    routing_number: '011600033',
    address: { ...address, postal_code: '05404', country_code: 'US' },
  };
  const action = { url: 'fedwire_destinations/', options: { method: 'POST', payload } };
  // The id is kept to check at the end that the colleague's record is updated and no second one is
  // created.
  const { id } = await colleague.dispatch(sendSigned<{ id: string }>(action));

  await press('Save');
  expect(await screen.findByText(/just saved account 7700481518 with routing number 011600033/)).toBeOnTheScreen();
  // The warning leaves the member's input alone. The expected value is 5512009 with a space after
  // six digits, as the input groups them.
  expect(screen.getByLabelText('Account Number')).toHaveDisplayValue('551200 9');
  // The second tap of a double tap is ignored, because the member can't have read the message yet.
  await tap(screen.getByRole('button', { name: 'Save' }));
  // After this pause, a tap counts as a decision to replace the colleague's account.
  await waitOneSecond();
  await press('Save');
  expect(await screen.findByText('Details saved.')).toBeOnTheScreen();
  expect(await bank.requests(`fedwire_destinations/${id}/`)).toMatchObject([
    { body: { account_number: '5512009', address: { city: 'Barre' } } },
  ]);
});

test.each<[string, prepare: () => Promise<unknown>]>([
  [
    'after an unknown outcome',
    async () => {
      // The order matters here: the save is held until it has reached the bank, then the list
      // request is set to fail, and only then is the save released with its response lost. The app
      // can't find out whether the account was saved.
      await bank.disturb({ path: 'ach_details/', connection: 'cut', isHeld: true });
      await press('Save');
      await waitFor(async () => expect(await bank.requests('ach_details/')).toHaveLength(1));
      await bank.disturb({ path: 'recipients/', connection: 'refused' });
      await bank.goOn();
      await screen.findByText(/^We're having trouble/);
    },
  ],
  [
    'if wire details are saved first',
    async () => {
      // Filling in the wire details puts another save before the ACH save, so the check for
      // changes has to hold for the second step too.
      await userEvent.press(screen.getByText('Wire Details'));
      await fillsInWireDetails();
    },
  ],
])('an account that a colleague has changed is shown before it can be replaced, even %s', async (_name, prepare) => {
  const { store } = await opens();
  await waitFor(async () => expect(await bank.requests('recipients/')).toHaveLength(1));
  await press('Edit the mill');
  await types('Account number', '5512009');
  await prepare();
  // In the first case this already contains the save with the lost response, so the final
  // comparison is with this snapshot and not with an empty list.
  const before = await bank.requests('ach_details/');
  const results = Object.values(store.getState().recipients.byId).map(({ ach_destination: ach, ...others }) => ({
    ...others,
    ach_destination: ach && { ...ach, account_number: '7700481518' },
  }));
  // Answers two list requests, so a second fetch during the same save also returns the colleague's
  // number.
  await bank.disturb({ path: 'recipients/', times: 2, answer: { status: 200, body: { results } } });
  await press('Save');
  expect(await screen.findByText(/just saved account 7700481518/)).toBeOnTheScreen();
  // Waits until nothing is running, so that a late request couldn't slip past the comparison
  // below.
  await waitFor(() => expect(screen.queryByRole('button', { busy: true })).toBeNull());
  expect(await bank.requests('ach_details/')).toEqual(before);
});

test('the payment continues even if the response to saving the wire details is lost', async () => {
  const { opened } = await opens();
  await press('To');
  await userEvent.press(await screen.findByRole('menuitem', { name: /^Hollow Hill Honey/ }));
  await waitFor(() => expect(screen.queryByRole('menuitem')).toBeNull());
  // The recipient is selected but still lacks account details, so continuing asks for them first.
  await press('Continue');
  await userEvent.press(await screen.findByText('Wire Details (optional)'));
  await fillsInWireDetails();
  await types('Account number', '5512009');
  await types('Routing number', '011600062');
  await userEvent.press(screen.getByRole('radio', { name: 'Business checking' }));
  // Cuts the response to creating the wire details. The member must not have to save them again
  // before the payment goes on.
  await bank.disturb({ path: 'fedwire_destinations/', connection: 'cut' });
  await press('Save');
  await waitFor(() => expect(opened).toMatchObject([{ name: 'ACHPaymentDetails' }]));
});

test('a save that completes after its drawer was closed doesn’t affect the next recipient’s form', async () => {
  await opens();
  await waitFor(async () => expect(await bank.requests('recipients/')).toHaveLength(1));
  await press('Edit');
  await types('City', 'Barre Town');
  await types('Account number', '5512009');
  await types('Routing number', '011600062');
  await userEvent.press(screen.getByRole('radio', { name: 'Personal checking' }));
  // Holds the first of the two saves, so the drawer can be closed while the ACH details are still
  // waiting for their turn.
  await bank.disturb({ path: 'fedwire_destinations/fedwire-carver/', isHeld: true });
  await press('Save');
  await press('Close drawer');
  // The first drawer has to be gone before the next one opens, otherwise the inputs of both could
  // be found by the same labels.
  await waitFor(() => expect(screen.queryByText('Edit recipient')).toBeNull());
  await press('Edit the mill');
  await types('Account number', '7700481517');
  await bank.goOn();
  expect(await screen.findByText('Details saved.')).toBeOnTheScreen();
  // Closing the drawer doesn't stop the save: the ACH details still follow, with the number and
  // the recipient of the first form.
  expect(await bank.requests('ach_details/')).toMatchObject([
    { body: { account_number: '5512009', recipient: 'recipient-carver' } },
  ]);
  // The number typed for the mill must survive the completion of the other save; it is displayed
  // with a space after six digits.
  expect(screen.getByLabelText('Account number')).toHaveDisplayValue('770048 1517');
});

test('a new recipient who is saved after the drawer was closed doesn’t replace the selected recipient', async () => {
  const { store } = await opens();
  await press('Add a recipient');
  await userEvent.press(await screen.findByRole('radio', { name: 'Person' }));
  await types('Recipient name', 'Nils Lindqvist');
  // The creation is held, so that it completes only after another recipient has been selected.
  await bank.disturb({ path: 'recipients/', method: 'POST', isHeld: true });
  await press('Create recipient');
  await press('Close drawer');
  await waitFor(() => expect(screen.queryByText('Profile details')).toBeNull());
  await press('To');
  await userEvent.press(await screen.findByRole('menuitem', { name: 'Winooski Mill' }));
  await bank.goOn();
  // The fourth recipient is the new one. Waiting for them makes sure that the creation has been
  // processed; checking the selection earlier would prove nothing.
  await waitFor(() => expect(entities.recipients.selectSortedRecipients(store.getState())).toHaveLength(4));
  await waitFor(() => expect(screen.queryByRole('menuitem')).toBeNull());
  expect(screen.getByText('Winooski Mill')).toBeOnTheScreen();
});

test('cancelling the re-authentication for a new recipient shows no error', async () => {
  // Stands in for the re-authentication: the rejected promise is what a cancelled prompt looks
  // like to the caller.
  const sudo = { prompting: false, handleCallback: () => () => {}, establishSudo: () => Promise.reject() };
  await opens('carl', ({ children }) => <SudoContext value={sudo}>{children}</SudoContext>);
  await press('Add a recipient');
  await userEvent.press(await screen.findByRole('radio', { name: 'Person' }));
  await types('Recipient name', 'Nils Lindqvist');
  // The id in this answer is what makes the app ask for re-authentication.
  const answer = { status: 401, body: { id: 'sudo_authentication_failed', message: 'Please confirm that it is you.' } };
  await bank.disturb({ path: 'recipients/', method: 'POST', answer });
  await press('Create recipient');
  await waitFor(() => expect(screen.queryByRole('button', { busy: true })).toBeNull());
  // Shows that the creation was really attempted, so the missing error message isn't due to a
  // request that was never sent.
  expect(await bank.requests('recipients/')).toContainEqual(expect.objectContaining({ method: 'POST' }));
  expect(screen.queryByText(/^We're having trouble/)).toBeNull();
});

test('a member who may not add ACH details sees only recipients with ACH details', async () => {
  // The first list request fails, so the menu has to offer a way to load the recipients again.
  await bank.disturb({ path: 'recipients/', answer: { status: 500 } });
  await opens('vera');
  expect(screen.queryByText('Add a recipient')).toBeNull();
  await press('To');
  // Tapping the error message sends the request again, and this time the bank answers normally.
  await userEvent.press(await screen.findByText(/could not be loaded/));
  expect(await screen.findByRole('menuitem', { name: 'Winooski Mill' })).toBeOnTheScreen();
  // Only recipients with ACH details are offered, because this member couldn't add the missing
  // ones.
  expect(screen.getAllByRole('menuitem')).toHaveLength(2);
  // Keyboards add a space after a suggested word.
  await types('Search recipients', 'MILL ');
  // The search finds "Winooski Mill" for "MILL " and so ignores both the case and the space at the
  // end.
  expect(screen.getAllByRole('menuitem')).toHaveLength(1);
  await types('Search recipients', 'oak');
  expect(await screen.findByText('No recipients found.')).toBeOnTheScreen();
});
