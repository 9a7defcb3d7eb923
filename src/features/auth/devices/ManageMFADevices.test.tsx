/*
 * Tests removing and adding two-factor devices on the real screen, against a practice bank that
 * can delay or replace single responses. `openForBea` signs in through the API first, so the
 * screen starts with a session and loads its devices itself. The pauses between presses are real
 * time: they must be long enough for the guard against early taps, yet shorter than the 5 seconds
 * after which a removal question expires.
 */
import { act, screen, userEvent, waitFor } from '@testing-library/react-native';
import { openScreen } from 'testing/openScreen';
import { passwordGrant, setupPracticeBank } from 'testing/practiceBank';
import { createTestStore } from 'testing/renderApp';
import { fetchApi } from '@/api/fetchApi';
import { selectAuthdFetchApi, actions as sessionActions, type TokenResponse } from '@/store/slices/session';
import { ManageMFADevices } from './ManageMFADevices';

const bank = setupPracticeBank();

const press = async (name: string | RegExp) => userEvent.press(await screen.findByRole('button', { name }));
/**
 * Waiting inside `act` lets React apply the state updates of timers that fire during the pause.
 */
const wait = (ms: number) => act(() => new Promise((resolve) => setTimeout(resolve, ms)));

/** Opens the screen for Bea, who has a phone and backup codes and has just re-authenticated. */
async function openForBea() {
  const store = createTestStore();
  // The id contains a slash, which is why the paths further down spell it `SMSDevice%2F2`.
  const code = { device_id: 'SMSDevice/2', one_time_password: '161803' };
  const reply = await fetchApi('tokens/', { method: 'POST', payload: { ...passwordGrant('bea'), ...code } });
  store.dispatch(sessionActions.receive((await reply.json()) as TokenResponse));
  const send = selectAuthdFetchApi(store.getState());
  // The same code is used for the login and for this second check.
  await send('sudo', { method: 'POST', payload: code, isJsonResponse: false });
  await openScreen('ManageMFADevices', ManageMFADevices, undefined, { store });
}

test('the second of two devices can’t be removed while the first is being removed', async () => {
  await openForBea();
  await screen.findByText('Backup codes');
  // Buttons ignore taps shortly after they have appeared or changed their label.
  await wait(1200);
  // Both rows are brought to their question first, so a second press on either would send its
  // removal. The questions are independent: asking in one row doesn't withdraw the other.
  await press('Remove (802) 555-0177');
  await press('Remove Backup codes');
  await wait(500);
  // The response is held back until `goOn`, which keeps the phone in the state of being removed
  // while the buttons are checked.
  await bank.disturb({ path: 'mfa/SMSDevice%2F2', method: 'DELETE', isHeld: true });
  await press('Are you sure? (802) 555-0177');
  // The pattern fits "Remove Backup codes" as well as "Are you sure? Backup codes", so the button
  // must be gone whichever label it had.
  expect(screen.queryByRole('button', { name: /Backup codes/ })).toBeNull();
  await bank.goOn();
  await waitFor(() => expect(screen.queryByText('(802) 555-0177')).toBeNull());
  expect(screen.getByText('Backup codes')).toBeOnTheScreen();
});

test('if the bank rejects the removal of a device, its error message is shown and the device stays listed', async () => {
  await openForBea();
  await screen.findByText('(802) 555-0177');
  await wait(1200);
  await press('Remove (802) 555-0177');
  await wait(500);
  const body = { id: 'last_device', message: 'Please add another device first.' };
  await bank.disturb({ path: 'mfa/SMSDevice%2F2', method: 'DELETE', answer: { status: 400, body } });
  // Just one row is asking here, so the start of the label is enough to find its button.
  await press(/^Are you sure/);
  expect(await screen.findByText('Please add another device first.')).toBeOnTheScreen();
  expect(screen.getByText('(802) 555-0177')).toBeOnTheScreen();
});

test('a new phone can be confirmed even if the response doesn’t describe where the code was sent', async () => {
  await openForBea();
  await press('Add another number');
  await userEvent.type(await screen.findByTestId('add-mfa-device-form-phone'), '8025550144');
  // The body has the id that asks for a code but no message. Despite the status 401, this has to
  // open the next step and not count as an error.
  const body = { id: 'two_factor_authentication_code_requested', seed: 'S' };
  await bank.disturb({ path: 'users/member-bea/mfa_devices', answer: { status: 401, body } });
  await press('Send code');
  expect(await screen.findByText('A verification code was just sent to your device.')).toBeOnTheScreen();
  expect(screen.queryByText(/trouble/)).toBeNull();
});

test('a wrong code shows an error, even for a phone that is already in the list', async () => {
  await openForBea();
  await screen.findByText('(802) 555-0177');
  await press('Add another number');
  // This is the number Bea already has. Finding it in the list therefore proves nothing about the
  // confirmation, and the test looks at the error and the success message.
  await userEvent.type(await screen.findByTestId('add-mfa-device-form-phone'), '8025550177');
  await press('Send code');
  await userEvent.type(await screen.findByTestId('confirm-mfa-device-form-code'), '000000');
  await press('Confirm phone');
  expect(await screen.findByText('That code is not right. Please try again.')).toBeOnTheScreen();
  expect(screen.queryByText('Successfully added phone.')).toBeNull();
});
