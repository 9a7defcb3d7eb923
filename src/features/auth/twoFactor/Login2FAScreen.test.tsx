/*
 * Tests the second step of the sign-in, from the device selection to the code, against a practice
 * bank. Some tests open the screen alone, with the parameters that follow from an entered
 * password. Those that depend on the token, on other screens or on deep links go through the whole
 * navigator with `renderCodeInApp`. What was sent is read from the requests that the bank has
 * recorded for `tokens/`.
 */
import { act, screen, userEvent, waitFor } from '@testing-library/react-native';
import { Linking } from 'react-native';
import { openScreen } from 'testing/openScreen';
import { setupPracticeBank } from 'testing/practiceBank';
import { createTestStore } from 'testing/renderApp';
import { renderNavigator } from 'testing/renderNavigator';
import { stayInBackground } from 'testing/stayInBackground';
import { copyToClipboard } from '@/platform/clipboard';
import { actions as appLoadingActions } from '@/store/slices/appLoading';
import { actions as introductionActions } from '@/store/slices/introduction';
import { selectToken } from '@/store/slices/session';
import { PRACTICE_PASSWORD } from '../../../../practice-bank/areas/members/records';
import { Login2FAScreen } from './Login2FAScreen';

const bank = setupPracticeBank();

const DEVICES = [
  { id: 'SMSDevice/2', name: 'Text message' },
  { id: 'StaticDevice/2', name: 'Backup codes' },
];

/** Opens the two-factor screen for Bea, who has already entered her password. */
function renderChallenge(devices: typeof DEVICES) {
  // The requests are expected to contain `bea`, without the spaces around it.
  const params = { username: ' bea ', password: PRACTICE_PASSWORD, devices };
  return openScreen('Login2FAScreen', Login2FAScreen, params);
}

const press = (name: string) => userEvent.press(screen.getByRole('button', { name }));

/**
 * Ends with the press of the button. The code field appears after the response and the delay of
 * the step, so callers have to wait for it.
 */
async function sendCode(deviceName: string) {
  await renderChallenge(DEVICES);
  await userEvent.press(screen.getByRole('radio', { name: deviceName }));
  await press('Send code');
}

/**
 * Reduces each recorded request to name, device and code. The third value is `undefined` for a
 * request that asks for a code, and a string for one that submits it.
 */
async function sentFields() {
  return (await bank.requests('tokens/')).map(({ body }) => {
    const { username, device_id, one_time_password } = body as Record<string, string>;
    return [username, device_id, one_time_password];
  });
}

test('the sixth digit submits the code, and a corrected code is submitted again', async () => {
  await sendCode('Text message');
  const code = await screen.findByLabelText('6-digit code');
  await userEvent.type(code, '16180');
  // Five digits don't submit anything: the list still contains only the request for the code.
  expect(await sentFields()).toEqual([['bea', 'SMSDevice/2', undefined]]);
  await userEvent.type(code, '4');
  expect(await screen.findByText('That code is not right. Please try again.')).toBeVisible();
  expect(code).toHaveDisplayValue('161804');
  await userEvent.clear(code);
  // The hyphen is dropped, so the pasted text has six digits and is submitted as 161803.
  await userEvent.paste(code, '161-803');
  await waitFor(async () =>
    expect(await sentFields()).toEqual([
      ['bea', 'SMSDevice/2', undefined],
      ['bea', 'SMSDevice/2', '161804'],
      ['bea', 'SMSDevice/2', '161803'],
    ]),
  );
});

test('the code field appears even if the response doesn’t describe where the code was sent', async () => {
  // The body has an id but no message, so the screen has to show its own general sentence.
  await bank.disturb({ path: 'tokens/', answer: { status: 401, body: { id: 'two_factor_authentication_required' } } });
  await sendCode('Text message');
  expect(await screen.findByText('A verification code was just sent to your device.')).toBeVisible();
  expect(screen.queryByText(/trouble/)).toBeNull();
});

test('a long press pastes the code from a copied message', async () => {
  await sendCode('Text message');
  await userEvent.type(await screen.findByLabelText('6-digit code'), '5');
  // The date in this message also has six digits, 010227. The paste has to pick 161 803 instead,
  // and to replace the 5 that was typed before.
  await copyToClipboard('Maple River, 01-02-27: 161 803 is your code.');
  await userEvent.longPress(screen.getByText('5', { includeHiddenElements: true }));
  await waitFor(async () => expect((await sentFields()).at(-1)).toEqual(['bea', 'SMSDevice/2', '161803']));
});

// Switching the kind of code doesn't change the device. A backup code that is entered after
// choosing the text message is still sent with `SMSDevice/2`.
test.each([
  ['a backup code', 'Text message', 'Enter backup code', 'Backup code', 'SMSDevice/2'],
  ['a six-digit code', 'Backup codes', 'Enter 6-digit code instead', '6-digit code', 'StaticDevice/2'],
])(
  '%s is submitted with the id of the selected device, and is cleared after a minute in the background',
  async (_name, device, change, label, deviceId) => {
    await sendCode(device);
    await userEvent.press(await screen.findByRole('button', { name: change }));
    await userEvent.type(screen.getByLabelText(label), '111111', { submitEditing: true });
    expect(await screen.findByText('That code is not right. Please try again.')).toBeVisible();
    expect((await sentFields()).at(-1)).toEqual(['bea', deviceId, '111111']);
    // One second longer than the minute after which the field is cleared.
    await stayInBackground(61);
    expect(screen.getByLabelText(label)).toHaveDisplayValue('');
  },
);

/** Renders the application, and takes Bea from the sign-in screen to the code field. */
async function renderCodeInApp() {
  const store = createTestStore();
  store.dispatch(appLoadingActions.appIsReady());
  await renderNavigator(store);
  await userEvent.type(screen.getByLabelText('Username'), 'bea');
  await userEvent.type(screen.getByLabelText('Password'), PRACTICE_PASSWORD);
  await press('Log in');
  await userEvent.press(await screen.findByRole('radio', { name: /Text message/ }));
  await press('Send code');
  return { store, code: await screen.findByLabelText('6-digit code') };
}

test('the code screen stays visible until the signed-in screens replace it', async () => {
  const { store, code } = await renderCodeInApp();
  const shown: boolean[] = [];
  // Records at each store update with a token whether the code field is still there. `shown[0]`
  // belongs to the first such update, so `true` means that the screen didn't close before the
  // sign-in took effect.
  store.subscribe(() => {
    if (selectToken(store.getState())) {
      shown.push(screen.queryByLabelText('6-digit code') !== null);
    }
  });
  await userEvent.type(code, '161803');
  await waitFor(() => expect(shown[0]).toBe(true));
  await waitFor(() => expect(screen.queryByTestId('login-screen')).toBeNull());
});

test('a deep link that arrives during the code entry opens after the sign-in', async () => {
  const addListener = jest.spyOn(Linking, 'addEventListener');
  const { store, code } = await renderCodeInApp();
  const receiveLink = (url: string) => act(async () => addListener.mock.lastCall?.[1]({ url }));
  // A link that the application opens by itself comes back to its own listener, as it would on a
  // phone.
  jest.spyOn(Linking, 'openURL').mockImplementation(async (url) => {
    await receiveLink(url);
  });
  store.dispatch(introductionActions.skip());
  // Arrives while nobody is signed in, so the card can't be opened until the code has been
  // accepted.
  await receiveLink('org.mapleriver.quelm://card/7');
  await userEvent.type(code, '161803');
  expect(await screen.findByText('Card not found')).toBeVisible();
});

test('the code screen shows an error if the response to a correct code contains no token', async () => {
  const { code } = await renderCodeInApp();
  // The status alone doesn't make a sign-in: without an access token, the response has to be
  // treated as a failure.
  await bank.disturb({ path: 'tokens/', answer: { status: 200, body: { token_type: 'Bearer' } } });
  await userEvent.type(code, '161803');
  expect(await screen.findByText(/We're having trouble/)).toBeVisible();
});

test('a member who cancels while the code is being checked is not signed in', async () => {
  const { store, code } = await renderCodeInApp();
  // Holds back the answer to the code, so that "Cancel" is pressed while the check is running.
  // `goOn` releases the answer afterwards.
  await bank.disturb({ path: 'tokens/', isHeld: true });
  await userEvent.type(code, '161803');
  await press('Cancel');
  await waitFor(() => expect(screen.queryByLabelText('6-digit code')).toBeNull());
  await bank.goOn();
  // Gives the late answer a second to take effect. Without the pause, the token could be missing
  // just because the answer hasn't been processed yet.
  await act(() => new Promise((resolve) => setTimeout(resolve, 1000)));
  expect(selectToken(store.getState())).toBe('');
  expect(screen.getByTestId('login-screen')).toBeOnTheScreen();
});

test('a member who cancels a code request is not signed in, even if the bank no longer requires a code', async () => {
  const { store } = await renderCodeInApp();
  // Leads back to the device selection. The earlier choice is kept, so "Send code" can be pressed
  // without selecting a device again.
  await press('Resend code');
  // A complete token response, which would sign Bea in if she hadn't cancelled.
  const body = { access_token: 'T', secret: 'S', user: { id: 'member-bea' } };
  await bank.disturb({ path: 'tokens/', isHeld: true, answer: { status: 200, body } });
  await press('Send code');
  await press('Cancel');
  await bank.goOn();
  await act(() => new Promise((resolve) => setTimeout(resolve, 1000)));
  expect(selectToken(store.getState())).toBe('');
});

test('without a selected device, "Send code" shows an error and sends nothing', async () => {
  await renderChallenge([]);
  expect(screen.getByText(/not registered a two-factor authentication device yet. Please go/)).toBeVisible();
  await press('Send code');
  expect(screen.getByText('Please select a device')).toBeVisible();
  // Without a path, the check covers more than `tokens/`: the bank must not have received
  // anything.
  expect(await bank.requests()).toEqual([]);
});
