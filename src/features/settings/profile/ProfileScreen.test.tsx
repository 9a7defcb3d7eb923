/*
 * Opens the profile screen for a signed-in member of a practice bank and drives its forms through
 * the user interface. `open` prepares the store, features and addresses, `change` edits one text
 * field, and the tests then check messages, displayed values and the requests that the bank
 * received. Many tests call `bank.disturb` to make a response fail, arrive late or get lost,
 * because the forms must tell apart a rejected change, a cancelled one and one whose outcome is
 * unknown. A disturbance is set up before the request it is meant for, as it would otherwise come
 * too late.
 */
import { act, fireEvent, screen, userEvent, waitFor } from '@testing-library/react-native';
import { type ComponentType, type PropsWithChildren, useContext } from 'react';
import { openScreen } from 'testing/openScreen';
import { setupPracticeBank } from 'testing/practiceBank';
import { createTestStore, signIn } from 'testing/renderApp';
import { ScrollContextProvider, ScrollingContext } from '@/hooks/scrolling/ScrollContext';
import { FETCH_CURRENT_USER } from '@/hooks/session/ownRecord';
import { SudoContext } from '@/hooks/session/SudoContext';
import type { AddressRecord, InstitutionRecord } from '@/library';
import { actions as biometricsActions } from '@/store/slices/biometrics';
import { selectToken, actions as sessionActions } from '@/store/slices/session';
import { sendSigned } from '@/store/thunks/sendSigned';
import { allowAddressLineBreaks } from '@/ui/text/allowAddressLineBreaks';
import { TextComponent } from '@/ui/text/TextComponent';
import { ProfileScreen } from './ProfileScreen';

const bank = setupPracticeBank();

/**
 * Has no entry for the password, yet the first test expects the Password row to be editable. That
 * row is offered unless `mobile_edit_password` is turned off, whereas the other rows need their
 * feature to be switched on.
 */
const EVERYTHING = {
  address_change: true,
  can_change_email: true,
  can_change_username: true,
  phone_change: true,
};

const ORGANISATION = '5f0c8e52-7d0e-4a52-9f63-0d8a2f6f4b11';

/**
 * Appears on the screen as "8 Sugarhouse Lane, Maple River, VT 05401". It has no second street
 * line, which the form sends as an empty string.
 */
const HOME: AddressRecord = {
  street_address: '8 Sugarhouse Lane',
  city: 'Maple River',
  region_code: 'VT',
  postal_code: '05401',
  country_code: 'US',
  type: 'primary',
};

interface Given {
  addresses?: AddressRecord[];
  features?: InstitutionRecord['features'];
  wrapper?: ComponentType<PropsWithChildren>;
}

/** Opens the profile of a member, whose addresses can be replaced. */
async function open(member: string, { addresses, features = EVERYTHING, wrapper }: Given = {}) {
  const store = createTestStore();
  // Signing in comes first, since it puts the user into the session whose addresses are replaced
  // below. The screen opens last, so its first render already has the replaced addresses.
  await signIn(store, member);
  const user = store.getState().session.user;
  if (user && addresses) {
    store.dispatch(sessionActions.updateUser({ ...user, addresses }));
  }
  return openScreen('ProfileEdit', ProfileScreen, undefined, {
    store,
    wrapper,
    institution: { has_mailing_address: true, features },
  });
}

/**
 * Cuts the prefix "Edit this field: ", which has 17 characters, off the accessibility labels:
 * "Edit this field: Username" becomes "Username". If nothing can be edited, the result is an empty
 * list, because queryAllByRole doesn't throw.
 */
const listEditable = () =>
  screen.queryAllByRole('button', { name: /^Edit this field/ }).map(({ props }) => props.accessibilityLabel.slice(17));

test.each([
  [
    'all fields if every feature is enabled',
    EVERYTHING,
    ['Username', 'Email', 'Phone number', 'Residential address', 'Password'],
  ],
  ['no fields if the features are disabled', { mobile_edit_password: false }, []],
])('the profile offers editing for %s', async (_name, features, editable) => {
  await open('ada', { features });
  expect(listEditable()).toEqual(editable);
  // The phone number stays visible in both cases, even if it can't be edited.
  expect(screen.getByText('(802) 555-0131')).toBeOnTheScreen();
  // There are no tabs, because neither set of features includes `account_membership`.
  expect(screen.queryByText('Your info')).toBeNull();
});

test.each([
  ['carl', ['Business address']],
  ['vera', []],
])('business user %s sees the business address and their own, and can edit %j', async (member, editable) => {
  // Gives the list two addresses from different sources: 2 Sawmill Road belongs to the
  // organization, 8 Sugarhouse Lane to the user record.
  await open(member, { addresses: [{ ...HOME, type: 'mailing' }] });
  await userEvent.press(screen.getByLabelText('Tab label: Business info'));
  expect(await screen.findByText('2 Sawmill Road, Maple River, VT 05401')).toBeOnTheScreen();
  expect(screen.getByText('8 Sugarhouse Lane, Maple River, VT 05401')).toBeOnTheScreen();
  // EVERYTHING also enables other fields, so names without "address" are dropped before the
  // comparison.
  expect(listEditable().filter((name) => /address/.test(name))).toEqual(editable);
});

/**
 * Edits a text field the way a member would: opens the form from its row, replaces the text and
 * presses Save. Clearing comes first, because typing appends to the existing text. The function
 * returns after the press without waiting for the outcome, so callers must await the message or
 * value they expect.
 */
async function change(row: string, input: string, text: string) {
  await userEvent.press(await screen.findByRole('button', { name: `Edit this field: ${row}` }));
  const field = await screen.findByTestId(input);
  await userEvent.clear(field);
  await userEvent.type(field, text);
  await userEvent.press(screen.getByRole('button', { name: 'Save your changes' }));
}

/**
 * The inputs of the residential and the business address share the prefix "primary-", so only the
 * row differs.
 */
const changeStreet = (street: string, row = 'Residential address') => change(row, 'primary-street-input', street);

test('editing the business address doesn’t change the member’s own address', async () => {
  await open('carl', { addresses: [{ ...HOME, type: 'mailing' }] });
  await userEvent.press(screen.getByLabelText('Tab label: Business info'));
  // The bank still saves the address although its response gets lost, so the success message
  // depends on the app finding out the outcome by itself.
  await bank.disturb({ path: `organizations/${ORGANISATION}/address`, connection: 'cut' });
  await changeStreet('40 Depot Street', 'Business address');
  expect(await screen.findByText('Business address updated.')).toBeOnTheScreen();
  expect(await screen.findByText('40 Depot Street, Maple River, VT 05401')).toBeOnTheScreen();
  // The business address goes to the path of the organization. A request to the member's path
  // would overwrite the personal address.
  expect(await bank.requests('users/member-carl/address')).toEqual([]);
});

test('an edited username is saved and shown', async () => {
  await open('ada');
  await change('Username', 'floating-label-input', 'ada.lindqvist');
  expect(await screen.findByText('Username updated.')).toBeOnTheScreen();
  // The row displays the username through `allowAddressLineBreaks`, so the test looks for the
  // converted text, not for what was typed.
  expect(await screen.findByText(allowAddressLineBreaks('ada.lindqvist'))).toBeOnTheScreen();
});

test.each([
  ['a success message appears if the user record has the new username', {}, 'Username updated.'],
  [
    'a message about the unknown outcome appears if the user record can’t be loaded',
    { connection: 'refused' } as const,
    /^We can’t tell whether your username was changed/,
  ],
])('after the response to a new username is lost, %s', async (_name, record, notice) => {
  await open('ada');
  await bank.disturb({ path: 'users/member-ada/username', connection: 'cut' });
  // After a lost response, the app loads the user record from "me/" to learn whether the username
  // was changed. The first case adds no failure to that request and ends in success. The second
  // refuses the connection, so nothing can confirm the change.
  await bank.disturb({ path: 'me/', ...record });
  await change('Username', 'floating-label-input', 'ada.lindqvist');
  expect(await screen.findByText(notice)).toBeOnTheScreen();
});

// A new phone number or address leads to a success message even without the response, while a new
// email address ends in the message about an unknown outcome. The pattern /address updated/ fits
// "Residential address updated." but not "Addresses updated.", so only one address may be
// reported.
test.each([
  ['phone number', 'users/member-ada/phone', 'Phone number', 'floating-label-input', '8025550199', /^Phone updated/],
  ['address', 'users/member-ada/address', 'Residential address', 'primary-street-input', '5 Dell', /address updated/],
  ['email', 'users/member-ada/emails', 'Email', 'floating-label-input', 'ada@new.example', /^We can’t tell/],
])(
  'if the response to a new %s is lost, the change isn’t reported as rejected',
  async (_name, path, row, input, typed, notice) => {
    await open('ada');
    await bank.disturb({ path, connection: 'cut' });
    await change(row, input, typed);
    expect(await screen.findByText(notice)).toBeOnTheScreen();
  },
);

test('editing the residential address updates the mailing address if both were the same', async () => {
  // The addresses are equal apart from `type`, so the form starts with "Same as residential
  // address" selected, and one edit changes both.
  await open('ada', { addresses: [HOME, { ...HOME, type: 'mailing' }] });
  expect(listEditable()).not.toContain('Mailing address');
  await changeStreet('5 Creamery Road');
  expect(await screen.findByText('Addresses updated.')).toBeOnTheScreen();
  const sent = (await bank.requests('users/member-ada/address')).map(({ body }) => body);
  // Each address is a request of its own, the primary one first. The empty `street_address_2`
  // comes from `toAddressFormValues`, which fills in a missing line. `serializeAddress` leaves out
  // the `type`, so it is added later, on the way to the bank.
  expect(sent).toEqual([
    { ...HOME, street_address: '5 Creamery Road', street_address_2: '' },
    { ...HOME, street_address: '5 Creamery Road', street_address_2: '', type: 'mailing' },
  ]);
});

test('a saved business address is shown even if the response is lost', async () => {
  await open('carl');
  await userEvent.press(screen.getByLabelText('Tab label: Business info'));
  await bank.disturb({ path: `organizations/${ORGANISATION}/address`, connection: 'cut' });
  await changeStreet('40 Depot Street', 'Business address');
  expect(await screen.findByText('Business address updated.')).toBeOnTheScreen();
  // The list must show the new address, not the one that was loaded when the tab opened.
  expect(await screen.findByText('40 Depot Street, Maple River, VT 05401')).toBeOnTheScreen();
});

// The user record can hold the number in `phone` or in the list `phone_numbers`, and both shapes
// must be understood. The typed 8025550199 corresponds to +18025550199 in the record and is
// displayed as (802) 555-0199.
test.each([{ phone: { number: '+18025550199' } }, { phone_numbers: [{ number: '+18025550199' }] }])(
  'after a response without content, the new phone number is read from the user record, here %j',
  async (known) => {
    await open('ada');
    const user = { id: 'member-ada', ...known };
    // Status 204 comes without a body, so the app can't take the new number from this response and
    // needs the answer from "me/".
    await bank.disturb({ path: 'users/member-ada/phone', answer: { status: 204 } });
    await bank.disturb({ path: 'me/', answer: { status: 200, body: { users: [user] } } });
    await change('Phone number', 'floating-label-input', '8025550199');
    expect(await screen.findByText(/^Phone updated/)).toBeOnTheScreen();
    expect(await screen.findByText('(802) 555-0199')).toBeOnTheScreen();
  },
);

test('a response with outdated user data doesn’t restore the old phone number', async () => {
  const { store } = await open('ada');
  // Read before the change, so the held answer contains the old phone number.
  const users = [store.getState().session.user];
  await bank.disturb({ path: 'me/', isHeld: true, answer: { status: 200, body: { users } } });
  // This request has to start before the change, while its response is held until `goOn`. It is
  // therefore older than the saved number, although it arrives later.
  const arriving = store.dispatch(
    sendSigned<Parameters<typeof FETCH_CURRENT_USER.store>[0]>(FETCH_CURRENT_USER.action()),
  );
  await change('Phone number', 'floating-label-input', '8025550199');
  expect(await screen.findByText(/^Phone updated/)).toBeOnTheScreen();
  await bank.goOn();
  // `store` receives the outdated answer, but its payload must have the newer number. The pattern
  // checks only the end, so a prefix such as +1 doesn't matter.
  expect(FETCH_CURRENT_USER.store(await arriving).payload.phone?.number).toMatch(/8025550199$/);
});

test('if one of two addresses is rejected, it stays in the form and only that address is sent again', async () => {
  await open('ada', { addresses: [HOME, { ...HOME, type: 'mailing' }] });
  const refusal = { status: 422, body: { id: 'invalid_address', message: 'Nobody lives there.' } };
  // Affects a single request: the primary address is rejected, then the mailing address and the
  // second attempt at the primary address go through.
  await bank.disturb({ path: 'users/member-ada/address', answer: refusal });
  await changeStreet('5 Creamery Road');
  expect(await screen.findByText('Nobody lives there.')).toBeOnTheScreen();
  const save = screen.getByRole('button', { name: 'Save your changes' });
  // The button is busy while either address is being sent, so the second press has to wait.
  await waitFor(() => expect(save).toBeEnabled());
  expect(screen.getByTestId('primary-street-input')).toHaveDisplayValue('5 Creamery Road');
  // The mailing address was saved at this point, but `submitForm` shows no success message if the
  // other address was rejected.
  expect(screen.queryByText(/updated\.$/)).toBeNull();
  await userEvent.press(save);
  expect(await screen.findByText(/address updated\.$/)).toBeOnTheScreen();
  expect(screen.queryByText('Nobody lives there.')).toBeNull();
  const sent = (await bank.requests('users/member-ada/address')).map(({ body }) => body);
  // Three requests, not four: the mailing address counts as saved after the first attempt and is
  // skipped in the second. toMatchObject also compares the length of the arrays, so a fourth
  // request would fail the test.
  expect(sent).toMatchObject([{ type: 'primary' }, { type: 'mailing' }, { type: 'primary' }]);
});

test('a username that is already taken shows the bank’s error message', async () => {
  await open('ada');
  // The text is in a list under the name of the rejected field, and the form has to find it there.
  await bank.disturb({
    path: 'users/member-ada/username',
    answer: { status: 400, body: { id: 'invalid', message: { new_username: ['This username is taken.'] } } },
  });
  await change('Username', 'floating-label-input', 'ada.lindqvist');
  expect(await screen.findByText('This username is taken.')).toBeOnTheScreen();
  // The form stays open with the typed name, so that the member can correct it.
  expect(screen.getByTestId('floating-label-input')).toHaveDisplayValue('ada.lindqvist');
});

test('a newly linked membership and its account appear even if the response is lost', async () => {
  // These features replace EVERYTHING instead of extending it. `account_membership` adds the
  // Membership tab.
  const { store } = await open('ada', { features: { account_membership: true, mobile_link_account_v2: true } });
  await userEvent.press(screen.getByLabelText('Tab label: Membership'));
  await userEvent.press(await screen.findByRole('button', { name: 'Tap to link another account' }));
  await userEvent.type(await screen.findByLabelText('Account number'), '200731');
  await userEvent.type(screen.getByLabelText('Social security number/ITIN'), '900123456');
  await userEvent.type(screen.getByLabelText('Date of birth'), '02281990');
  const link = screen.getByRole('button', { name: 'Tap to link this account' });
  const refusal = { status: 400, body: { id: 'busy', message: 'Please wait a moment.' } };
  await bank.disturb({ path: 'accounts/membership', method: 'POST', answer: refusal });
  await userEvent.press(link);
  // The same values can be sent again after the error response.
  expect(await screen.findByText('Please wait a moment.')).toBeOnTheScreen();
  await waitFor(() => expect(link).toBeEnabled());
  // This time the membership is created, but the response is lost, so the app has to load the
  // membership and its account by itself.
  await bank.disturb({ path: 'accounts/membership', connection: 'cut' });
  await userEvent.press(link);
  expect(await screen.findByText('200731')).toBeOnTheScreen();
  await waitFor(() => expect(store.getState().accounts.byId).toHaveProperty('ada-cottage'));
});

test('a new password starts a new session, and disables biometric sign-in', async () => {
  const { store } = await open('ada');
  store.dispatch(biometricsActions.addUser({ userId: 'member-ada' }));
  // Read before the change, because the new session replaces the token.
  const token = selectToken(store.getState());
  await userEvent.press(screen.getByRole('button', { name: 'Edit this field: Password' }));
  await userEvent.type(await screen.findByLabelText('Current password'), 'maple-syrup-26');
  await userEvent.type(screen.getByLabelText('New password'), 'sugar-on-snow-27');
  // Lacks the final "-27", so the first press fails on the comparison within the app and sends
  // nothing. Typing "-27" later appends to this text and completes it.
  await userEvent.type(screen.getByLabelText('Confirm new password'), 'sugar-on-snow');
  const save = screen.getByRole('button', { name: 'Save your changes' });
  await userEvent.press(save);
  expect(await screen.findByText("Passwords don't match.")).toBeOnTheScreen();
  expect(await bank.requests('users/member-ada/password')).toEqual([]);

  await userEvent.type(screen.getByLabelText('Confirm new password'), '-27');
  // A server error leaves the outcome open, so the form must report that instead of showing this
  // internal text as a reason for rejection.
  const body = { message: { new_password: ['KeyError: "Bob"'] } };
  await bank.disturb({ path: 'users/member-ada/password', answer: { status: 500, body } });
  await userEvent.press(save);
  expect(await screen.findByText(/^We can’t tell whether your password was changed/)).toBeOnTheScreen();
  // The form keeps its values after an unknown outcome, so the same password can be sent again
  // without typing.
  await userEvent.press(save);
  expect(await screen.findByText('Your password has been changed.')).toBeOnTheScreen();
  expect(store.getState().biometrics.enrolledUsers).toEqual([]);
  expect(selectToken(store.getState())).not.toBe(token);
});

/** Fills in the form for a new password, and returns its Save button. */
async function typeNewPassword() {
  await userEvent.press(screen.getByRole('button', { name: 'Edit this field: Password' }));
  await userEvent.type(await screen.findByLabelText('Current password'), 'maple-syrup-26');
  await userEvent.type(screen.getByLabelText('New password'), 'sugar-on-snow-27');
  await userEvent.type(screen.getByLabelText('Confirm new password'), 'sugar-on-snow-27');
  return screen.getByRole('button', { name: 'Save your changes' });
}

test('repeated taps send a new password once, and a lost response is reported as an unknown outcome', async () => {
  await open('ada');
  const save = await typeNewPassword();
  await bank.disturb({ path: 'users/member-ada/password', connection: 'cut' });
  // The handler is taken from the button before the first press and called directly, so that a
  // button rendered as disabled later can't swallow the presses.
  const { onClick } = save.props;
  await act(async () => {
    // The request starts before the button is rendered as disabled.
    for (let presses = 0; presses < 60; presses += 1) {
      // Waiting for a resolved promise after each press lets pending promise callbacks run, which
      // spreads the presses over the start of the request.
      onClick({ stopPropagation() {} });
      await Promise.resolve();
    }
  });
  expect(await screen.findByText(/^We can’t tell whether your password was changed/)).toBeOnTheScreen();
  expect(await bank.requests('users/member-ada/password')).toHaveLength(1);
});

/** Opens a profile on which every re-authentication is cancelled. */
async function openUnconfirmed(path: string, given: Given = {}) {
  // The rejection represents a member who cancels. `handleCallback` returns the action unchanged,
  // so requests run as usual until one is answered with status 401.
  const establishSudo = jest.fn(() => Promise.reject());
  const wrapper = ({ children }: PropsWithChildren) => (
    <SudoContext value={{ prompting: false, handleCallback: (action) => action, establishSudo }}>
      {children}
    </SudoContext>
  );
  await open('ada', { ...given, wrapper });
  // Applies to one request, so a second attempt succeeds without a re-authentication.
  await bank.disturb({ path, answer: { status: 401, body: { id: 'sudo_authentication_failed' } } });
  return establishSudo;
}

test('cancelling the re-authentication for a new password shows no error', async () => {
  await openUnconfirmed('users/member-ada/password');
  const save = await typeNewPassword();
  await userEvent.press(save);
  // The request has to be awaited first. The button is also enabled before the request starts, so
  // the next check alone could pass too early.
  await waitFor(async () => expect(await bank.requests('users/member-ada/password')).toHaveLength(1));
  await waitFor(() => expect(save).toBeEnabled());
  // The pattern covers the message that begins with "We can’t tell whether".
  expect(screen.queryByText(/^We/)).toBeNull();
});

test.each([
  ['both addresses', 'address', 'Residential address', 'primary-street-input', '5 Dell', 'Addresses updated.'],
  ['a phone number', 'phone', 'Phone number', 'floating-label-input', '8025550199', /^Phone updated/],
])(
  'after a cancelled re-authentication, the change of %s can be sent again',
  async (_name, part, row, input, typed, notice) => {
    const path = `users/member-ada/${part}`;
    const ask = await openUnconfirmed(path, { addresses: [HOME, { ...HOME, type: 'mailing' }] });
    await change(row, input, typed);
    await waitFor(() => expect(ask).toHaveBeenCalled());
    const save = screen.getByRole('button', { name: 'Save your changes' });
    await waitFor(() => expect(save).toBeEnabled());
    // For the addresses, a single request means that the mailing address wasn't sent after the
    // primary one was cancelled. The second press then sends both, hence "Addresses updated."
    expect(await bank.requests(path)).toHaveLength(1);
    expect(screen.queryByText(/^Unable/)).toBeNull();
    await userEvent.press(save);
    expect(await screen.findByText(notice)).toBeOnTheScreen();
  },
);

/**
 * Visible as long as the scroll context reports no scrolling. It is rendered beside the screen
 * under the same provider, so it disappears only if the list on the screen passes its scroll
 * events to that context.
 */
function Explanation() {
  return !useContext(ScrollingContext).isScrolling && <TextComponent>Please contact us.</TextComponent>;
}

test('scrolling the profile closes an open tooltip', async () => {
  const wrapper = ({ children }: PropsWithChildren) => (
    <ScrollContextProvider>
      {children}
      <Explanation />
    </ScrollContextProvider>
  );
  await openScreen('ProfileEdit', ProfileScreen, undefined, { member: 'ada', wrapper });
  // The event is fired at a text within the list and travels up to the scroll view, which handles
  // it.
  await fireEvent(screen.getByText('(802) 555-0131'), 'scrollBeginDrag');
  expect(screen.queryByText('Please contact us.')).toBeNull();
});
