/*
 * Drives the wire screens the way a member does, by label and role, and checks what they hand to
 * the review. `opensAWire` opens the form and returns the means to observe it, while `fillsIn` and
 * `fillsInARecipient` enter valid details, so that a test can concentrate on the one thing it
 * varies. Failures of the bank are arranged with `bank.disturb` before the step that sends the
 * affected request. No test here goes on to submit the wire: its request is read from the
 * `runProps` that the review receives.
 */
import { act, screen, userEvent, waitFor } from '@testing-library/react-native';
import { navigation, openScreen } from 'testing/openScreen';
import { setupPracticeBank } from 'testing/practiceBank';
import { waitOneSecond } from 'testing/waitOneSecond';
import type { ScreenParameters } from '@/hooks/navigation/routes';
import { SudoContext } from '@/hooks/session/SudoContext';
import { cents, entities } from '@/library';
import { fetchAccounts } from '@/store/thunks/fetches';
import { WIRE_RECIPIENT } from '../../../practice-bank/areas/wires/records';
import { WireRecipientForm } from './recipients/WireRecipientForm';
import { WireRecipientScreen } from './source/WireRecipientScreen';
import { WireSourceEnhancedScreen } from './source/WireSourceEnhancedScreen';

const bank = setupPracticeBank();

/**
 * Throws if the button isn't there yet, so it suits buttons that are already rendered. `press`
 * waits for the button instead.
 */
const button = (name: string | RegExp) => screen.getByRole('button', { name });
const press = async (name: string | RegExp) => userEvent.press(await screen.findByRole('button', { name }));

interface Surroundings {
  member?: string;
  features?: Record<string, boolean>;
  /** False if the member cancels the re-authentication. */
  isConfirmed?: boolean;
}

async function opensAWire({ member = 'carl', features = {}, isConfirmed = true }: Surroundings = {}) {
  const ask = jest.fn();
  // Takes the place of the real re-authentication. `ask` records the request and runs before the
  // action, so a test can give it an implementation that does something in the middle of the
  // re-authentication. If `isConfirmed` is false, the action is dropped without an error.
  const handleCallback =
    <Given extends unknown[]>(action: (...given: Given) => void) =>
    (...given: Given) => {
      ask();
      if (isConfirmed) {
        action(...given);
      }
    };
  const { opened, store } = await openScreen('EnhancedWireSource', WireSourceEnhancedScreen, undefined, {
    member,
    institution: { features, wire_display_fee: '$25.00' },
    given: [fetchAccounts()],
    below: ['Account'],
    wrapper: ({ children }) => (
      <SudoContext value={{ prompting: false, handleCallback, establishSudo: async () => {} }}>{children}</SudoContext>
    ),
  });
  // A press on a disabled button has no effect, so the tests may only start once "To" can be
  // pressed.
  await waitFor(() => expect(button('To')).toBeEnabled());
  // Reads the last opened screen at the time of the call. It is undefined as long as nothing was
  // opened, which is how the tests check that the review stayed closed.
  return { ask, store, getReview: () => opened.at(-1) as { params: ScreenParameters['TransferReview'] } | undefined };
}

/**
 * Pastes the text as one change instead of key by key, so a field such as the amount receives
 * "$1234.56" as a whole.
 */
async function types(label: string, text: string) {
  await userEvent.clear(screen.getByLabelText(label));
  await userEvent.paste(screen.getByLabelText(label), text);
}

/**
 * Waits at the end until the option is gone, because the next press could otherwise meet a list
 * that is still open. The role differs by list: accounts are buttons, recipients are menu items.
 */
async function chooses(field: string, role: 'button' | 'menuitem', name: RegExp) {
  await press(field);
  await userEvent.press(await screen.findByRole(role, { name }));
  await waitFor(() => expect(screen.queryByRole(role, { name })).toBeNull());
}

/**
 * Leaves the memo empty on purpose, because whether it is needed depends on the features that a
 * test sets.
 */
async function fillsIn() {
  await types('Amount', '$1234.56');
  await chooses('From', 'button', /^Business Operating/);
  await chooses('To', 'menuitem', /^Kingdom Timber/);
}

test('a wire to a saved recipient requires a memo, and its request contains the recipient’s details', async () => {
  const { getReview } = await opensAWire();
  await fillsIn();
  await press('Review');
  expect(await screen.findByLabelText('Memo: Required')).toBeOnTheScreen();
  // The first press on Review must have stopped at the validation. Only the second one, with a
  // memo, may open the review.
  expect(getReview()).toBeUndefined();
  await types('Memo', 'Invoice 2217');
  await press('Review');
  await waitFor(() => expect(getReview()).toBeDefined());
  // The fee comes from the institution's `wire_display_fee`, which `opensAWire` sets.
  expect(getReview()?.params.review.sections[0]?.rows).toContainEqual(['Wire fee', '$25.00']);
  // The amount is in cents, so the typed "$1234.56" becomes 123456. `toMatchObject` ignores
  // further fields of the payload, and of the idempotency key only the type is checked, as its
  // value isn't known in advance.
  expect(getReview()?.params.runProps.action.options).toMatchObject({
    idempotencyKey: expect.any(String),
    payload: {
      from_account: 'birch-operating',
      amount: 123456,
      beneficiary_name: 'Kingdom Timber',
      beneficiary_address_1: '40 Mill Street',
      beneficiary_address_3: 'St. Johnsbury, VT 05819 US',
      to_account_number: '30770014',
      memo_1: 'Invoice 2217',
    },
  });
});

test('missing details of a recipient are omitted from the wire', async () => {
  const address = { ...WIRE_RECIPIENT.address, street_address_2: null, postal_code: null };
  const results = [{ ...WIRE_RECIPIENT, address }];
  // Has to come before `opensAWire`, so that the first load of the recipients already contains the
  // null fields.
  await bank.disturb({ path: 'wire_recipients/', answer: { status: 200, body: { results } } });
  const { getReview } = await opensAWire();
  await fillsIn();
  await types('Memo', 'Invoice 2217');
  await press('Review');
  await waitFor(() => expect(getReview()).toBeDefined());
  // Searching the serialized parameters finds a null value at any depth, and also the word within
  // a text, such as "VT null US". Undefined properties disappear in JSON and count as omitted.
  expect(JSON.stringify(getReview()?.params)).not.toContain('null');
});

test('the wire form rejects a recipient who was removed on another device', async () => {
  // `fillsIn` enters no memo, so memos are disabled here to leave the recipient as the only
  // possible cause of "Required".
  const { store, ask } = await opensAWire({ features: { transfers_disable_all_memos: true } });
  await fillsIn();
  // The recipient disappears from the store after it was chosen, without any tap in the form.
  await act(async () => store.dispatch(entities.wires.actions.deleteWireRecipient(WIRE_RECIPIENT.id)));
  await press('Review');
  expect(await screen.findByText('Required')).toBeOnTheScreen();
  // The validation comes before the re-authentication, so a member isn't asked to confirm a wire
  // that can't be reviewed.
  expect(ask).not.toHaveBeenCalled();
});

test.each([
  ['without a memo if memos are disabled', {}],
  ['without a reason if the institution has configured none', { wire_reason_required: true }],
])('a wire can be reviewed %s', async (_name, features) => {
  // Memos are disabled in both cases, so the second one depends only on the reason, which is
  // required although no choices for it are set.
  const { getReview } = await opensAWire({ features: { transfers_disable_all_memos: true, ...features } });
  await fillsIn();
  await press('Review');
  await waitFor(() => expect(getReview()).toBeDefined());
});

test('a cancelled re-authentication doesn’t open the review, and keeps the form’s values', async () => {
  const { ask, getReview } = await opensAWire({ isConfirmed: false });
  await fillsIn();
  await types('Memo', 'Invoice 2217');
  await press('Review');
  // Without this wait, the next check could pass merely because the press hadn't got as far as the
  // re-authentication.
  await waitFor(() => expect(ask).toHaveBeenCalled());
  expect(getReview()).toBeUndefined();
  expect(screen.getByLabelText('Memo')).toHaveDisplayValue('Invoice 2217');
});

test('the review doesn’t open if the member leaves the form during the re-authentication', async () => {
  const { ask, getReview } = await opensAWire();
  // `ask` runs before the confirmed action, so the form is already closed when the action is
  // called. "Account" is the screen that `opensAWire` puts below the form.
  ask.mockImplementation(() => navigation.goBack());
  await fillsIn();
  await types('Memo', 'Invoice 2217');
  await press('Review');
  await waitFor(() => expect(navigation.getCurrentRoute()?.name).toBe('Account'));
  expect(getReview()).toBeUndefined();
});

test('if loading the wire recipients fails, the list shows an error and a tap retries', async () => {
  // The failure is limited to two requests, so that the bank can answer normally after the tap on
  // the error.
  await bank.disturb({ path: 'wire_recipients/', times: 2, answer: { status: 500 } });
  await opensAWire();
  await press('To');
  await userEvent.press(await screen.findByText(/could not be loaded/));
  expect(await screen.findByRole('menuitem', { name: 'Kingdom Timber' })).toBeOnTheScreen();
});

/**
 * Fills in every text field of a valid recipient. `changes` is keyed by label and spread last, so
 * `{ 'Street address': 'PO Box 118' }` replaces only that text. The state is picked from a list,
 * so it can't be changed this way.
 */
async function fillsInARecipient(changes: Record<string, string> = {}) {
  const texts = {
    'Recipient name': 'Otter Creek Boats',
    'Street address': '8 Sugarhouse Lane',
    City: 'Vergennes',
    'Zip code': '05491',
    'Account number': '30770014',
    'Routing number': '011600062',
    ...changes,
  };
  await screen.findByLabelText('Recipient name');
  for (const [label, text] of Object.entries(texts)) {
    await types(label, text);
  }
  await press('State');
  await userEvent.press(await screen.findByTestId('state-VT'));
}

test.each([
  ['the bank’s error message', undefined, 'No bank has this routing number.'],
  [
    'a default message if the error response has none',
    { errors: [{ code: 'refused' }], warnings: [] },
    'Could not add recipient',
  ],
])('a rejected wire recipient can be corrected after %s', async (_name, body, message) => {
  await opensAWire({ member: 'ada', features: { disallow_wire_address_pobox: true } });
  // For this member, "To" leads straight to the recipient form. The tests with the default member
  // have to press "Add a recipient" in the list first.
  await press('To');
  // Both details are refused, but at different steps: the PO box at the first Save, and the
  // routing number only after the address has been corrected.
  await fillsInARecipient({ 'Street address': 'PO Box 118', 'Routing number': '021000021' });
  await press('Save');
  expect(await screen.findByText('Enter a street address, not a PO box')).toBeOnTheScreen();
  await types('Street address', '8 Sugarhouse Lane');
  // Without a body, the practice bank's own answer to the routing number is tested. Otherwise its
  // answer is replaced by an error that has a code but no message.
  if (body) {
    await bank.disturb({ path: 'wire_recipients/', method: 'POST', answer: { status: 400, body } });
  }
  await press('Save');
  expect(await screen.findByText(message)).toBeOnTheScreen();
  expect(screen.getByLabelText('Recipient name')).toHaveDisplayValue('Otter Creek Boats');
  await types('Routing number', '011600062');
  await press('Save');
  expect(await screen.findByText('Recipient added.')).toBeOnTheScreen();
  // A recipient that was added while the form stayed open is also selected for the wire.
  await waitFor(() => expect(button('To')).toHaveAccessibilityValue({ text: 'Otter Creek Boats' }));
});

async function leavesWhileARecipientIsSaved() {
  await fillsInARecipient();
  // The answer is held before Save is pressed, so the member is certain to leave before it
  // arrives. `goOn` releases it, and the toast must appear even though the form is closed.
  await bank.disturb({ path: 'wire_recipients/', method: 'POST', isHeld: true });
  await press('Save');
  await act(async () => navigation.goBack());
  await bank.goOn();
  expect(await screen.findByText('Recipient added.')).toBeOnTheScreen();
}

test('a new wire recipient isn’t selected if the member closes the drawer before the response', async () => {
  await opensAWire({ member: 'ada' });
  await press('To');
  await leavesWhileARecipientIsSaved();
  // The helper has already waited for the toast, so the reply was handled by now and a wrong
  // selection would show.
  expect(button('To')).not.toHaveAccessibilityValue({ text: 'Otter Creek Boats' });
});

test('if the outcome of adding a wire recipient is unknown, the list is fetched again', async () => {
  await opensAWire();
  await press('To');
  await press('Add a recipient');
  await fillsInARecipient();
  // The cut connection leaves open whether the recipient was added, and the failing GET keeps the
  // form from finding out. Both must be arranged before Save.
  await bank.disturb({ path: 'wire_recipients/', method: 'POST', connection: 'cut' });
  await bank.disturb({ path: 'wire_recipients/', method: 'GET', answer: { status: 500 } });
  await press('Save');
  expect(await screen.findByText(/^This recipient may have been added/)).toBeOnTheScreen();
  await act(async () => navigation.goBack());
  // The recipient was added after all, and appears because the list is loaded again once the
  // member is back.
  expect(await screen.findByRole('menuitem', { name: 'Otter Creek Boats' })).toBeOnTheScreen();
});

test('the list of wire recipients stays open if the member returns to it before a new recipient is saved', async () => {
  await opensAWire();
  await press('To');
  await press('Add a recipient');
  await leavesWhileARecipientIsSaved();
  // A list that closes wrongly might do so with a delay, so the test gives it time before it
  // looks.
  await waitOneSecond();
  expect(screen.getByRole('menuitem', { name: 'Otter Creek Boats' })).toBeOnTheScreen();
});

test('the form for a saved wire recipient starts with the saved details', async () => {
  const submit = jest.fn();
  // The form is rendered on its own within the "Account" route. It gets only an id, so the saved
  // recipient has to be in the store beforehand.
  await openScreen(
    'Account',
    () => <WireRecipientForm recipientId={WIRE_RECIPIENT.id} onSubmit={submit} />,
    { id: '' },
    { given: [entities.wires.actions.receiveWireRecipients({ results: [WIRE_RECIPIENT] })] },
  );
  // Only the city is changed, so the other details in the submitted values must come from the
  // saved recipient.
  await types('City', 'Barre');
  await press('Review');
  await waitFor(() => expect(submit).toHaveBeenCalled());
  expect(submit.mock.calls[0]?.[0]).toMatchObject({
    name: 'Kingdom Timber',
    displayAddress: '40 Mill Street Barre, VT 05819, US',
    accountNumber: '30770014',
  });
});

test('without the saved recipients feature, the second screen of a wire contains the recipient form', async () => {
  // What the first screen of the wire passes on. The amount is in cents, so 1200 is $12.00 and
  // must arrive unchanged in the payload. The recipient's id is empty because there is no saved
  // one to choose.
  const begun = {
    amount: cents(1200),
    accountId: 'ada-checking',
    wireRecipientId: '',
    memo: 'Concert',
    wireReason: '',
    displayAccount: 'Everyday Checking - 3817',
  };
  const { opened } = await openScreen('WireRecipient', WireRecipientScreen, begun, { member: 'ada' });
  await fillsInARecipient();
  await press('Review');
  await waitFor(() => expect(opened).toHaveLength(1));
  const { review, runProps } = (opened[0] as { params: ScreenParameters['TransferReview'] }).params;
  expect(review.sections[1]?.rows).toContainEqual(['Address', '8 Sugarhouse Lane Vergennes, VT 05491, US']);
  expect(runProps.action.options?.payload).toMatchObject({
    from_account: 'ada-checking',
    amount: 1200,
    beneficiary_name: 'Otter Creek Boats',
    memo_1: 'Concert',
  });
});
