import { waitFor } from '@testing-library/react-native';
import { passwordGrant, setupPracticeBank } from 'testing/practiceBank';
import { createTestStore } from 'testing/renderApp';
import { type AddressRecord, updateServerTime } from '@/library';
import { buildConfiguration } from '@/platform/buildConfiguration';
import { actions as biometricsActions } from '../slices/biometrics';
import {
  selectAuthHeaders,
  selectIsSessionActive,
  selectPrimaryAddress,
  selectSessionId,
  selectToken,
  selectUser,
  actions as sessionActions,
} from '../slices/session';
import { authenticate } from './authenticate';
import {
  deactivateProfile,
  deleteTokenAndLogout,
  extendSession,
  lock,
  receiveSession,
  removeProfile,
  switchProfile,
  updateBiometrics,
  updateUser,
} from './session';

const bank = setupPracticeBank();

const { password } = passwordGrant('ada');
const reply = (id: string) => ({
  token_type: 'Bearer',
  access_token: `access-${id}`,
  secret: `secret-${id}`,
  refresh_token: `refresh-${id}`,
  user: { id, username: id },
});

test('each member gets back their own biometric choice, even after the server ended their access', () => {
  const { dispatch, getState } = createTestStore();
  dispatch(receiveSession(reply('ada')));
  dispatch(updateBiometrics());
  dispatch(receiveSession(reply('carl')));
  expect(getState().session.activatedBiometric).toBe(false);
  dispatch(deactivateProfile('ada'));
  dispatch(receiveSession(reply('ada')));
  expect(getState().session.activatedBiometric).toBe(true);
  expect(getState().userProfiles).toMatchObject({
    ada: { activatedBiometric: true, tokens: { refresh: { value: 'refresh-ada' } } },
    carl: { activatedBiometric: false, tokens: { refresh: { value: 'refresh-carl' } } },
  });
  expect(JSON.stringify(getState().userProfiles)).not.toMatch(/access-|secret-/);
});

test('whoever is new on the device makes their own biometric choice', () => {
  const { dispatch, getState } = createTestStore();
  dispatch(receiveSession(reply('ada')));
  dispatch(updateBiometrics());
  dispatch(deactivateProfile('ada'));
  // Of her profile only the choice is left.
  dispatch(switchProfile('ada'));
  dispatch(receiveSession(reply('carl')));
  expect(getState().session.activatedBiometric).toBe(false);
});

test('a sign-in without a refresh token leaves the earlier one', () => {
  const { dispatch, getState } = createTestStore();
  dispatch(receiveSession(reply('ada')));
  dispatch(receiveSession({ ...reply('ada'), refresh_token: undefined }));
  expect(getState().session.tokens.refresh.value).toBe('refresh-ada');
});

test('for a bank that gives no secret nothing is signed', () => {
  const { dispatch, getState } = createTestStore();
  dispatch(receiveSession({ ...reply('ada'), secret: undefined }));
  expect(selectAuthHeaders(getState())).toEqual({ Authorization: 'Bearer access-ada' });
});

test.each([
  ['nobody', {}],
  ['somebody else', { user: { id: 'carl' } }],
])('a change that tells of %s leaves the member who they are', (_name, changed) => {
  const { dispatch, getState } = createTestStore();
  dispatch(receiveSession(reply('ada')));
  const before = getState();
  expect(() => dispatch(updateUser(changed as Parameters<typeof updateUser>[0]))).toThrow();
  expect(getState()).toBe(before);
});

test.each([
  ['a saved member', () => lock(), 'ada'],
  ['a member without a profile', () => switchProfile('nobody'), undefined],
])('a switch to %s leaves no access token', (_name, leave, remembered) => {
  const { dispatch, getState } = createTestStore();
  dispatch(receiveSession(reply('ada')));
  dispatch(leave());
  expect([selectToken(getState()), selectUser(getState())?.id]).toEqual(['', remembered]);
});

test.each([
  ['an hour of sleep', 1],
  ['a clock that was set back', -1],
])('no tap revives the session after %s', (_name, hours) => {
  const { dispatch, getState } = createTestStore();
  dispatch(receiveSession(reply('ada')));
  const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + hours * 3_600_000);
  dispatch(extendSession());
  const isActive = selectIsSessionActive(getState());
  clock.mockRestore();
  expect(isActive).toBe(false);
});

test('a phone whose clock was set back keeps nobody signed in for whom the bank has seen an hour pass', () => {
  const { dispatch, getState } = createTestStore();
  const hearFromBank = (passedMs: number) =>
    updateServerTime({ date: new Date(Date.now() + passedMs).toUTCString() }, Date.now());
  hearFromBank(0);
  dispatch(receiveSession(reply('ada')));
  expect(selectIsSessionActive(getState())).toBe(true);
  hearFromBank(3_600_000);
  dispatch(extendSession());
  expect(selectIsSessionActive(getState())).toBe(false);
  hearFromBank(0);
});

test('what was asked for before a profile was chosen is nobody’s, also once its member stands there again', () => {
  const { dispatch, getState } = createTestStore();
  dispatch(receiveSession(reply('carl')));
  dispatch(receiveSession(reply('ada')));
  const clock = jest.spyOn(Date, 'now');
  const marks = ['ada', 'carl', 'ada'].map((id, index) => {
    clock.mockReturnValue(index);
    dispatch(switchProfile(id));
    return selectSessionId(getState());
  });
  clock.mockRestore();
  expect(new Set(marks).size).toBe(3);
});

test('a reply that names nobody changes nothing', () => {
  const { dispatch, getState } = createTestStore();
  dispatch(receiveSession(reply('ada')));
  const before = getState();
  expect(() => dispatch(receiveSession({ ...reply('carl'), user: undefined }))).toThrow();
  expect(getState()).toBe(before);
});

test('a forgotten device knows nobody, and its token is worth nothing', async () => {
  const { dispatch, getState } = createTestStore();
  await dispatch(authenticate({ login: 'ada', password }));
  const token = selectToken(getState());
  await dispatch(deleteTokenAndLogout());
  expect(getState()).toMatchObject({ session: { user: null }, userProfiles: {} });
  expect(await bank.requests('tokens')).toMatchObject([{ method: 'DELETE', body: { token } }]);
});

test('the bank’s messages for a member no longer reach a device that has forgotten them', async () => {
  Object.assign(buildConfiguration, { GOOGLE_SERVICES_FILE_IOS: 'maple_river/GoogleService-Info.plist' });
  const { dispatch } = createTestStore();
  for (const login of ['ada', 'carl', 'vera']) {
    await dispatch(authenticate({ login, password }));
  }
  dispatch(removeProfile('member-ada'));
  await dispatch(deleteTokenAndLogout());
  await waitFor(async () => expect(await bank.requests('tokens')).toHaveLength(3));
  const registrations = await bank.requests('push_devices');
  expect(registrations.map(({ body }) => body)).toEqual(Array(3).fill(expect.objectContaining({ active: false })));
  const signers = registrations.map(({ headers }) => headers.authorization);
  const ended = (await bank.requests('tokens')).map(({ body }) => `Bearer ${Object(body).token}`);
  expect(new Set(signers)).toEqual(new Set(ended));
});

test('a forgotten member’s access ends also while nobody answers about their messages', async () => {
  Object.assign(buildConfiguration, { GOOGLE_SERVICES_FILE_IOS: 'maple_river/GoogleService-Info.plist' });
  const { dispatch } = createTestStore();
  await dispatch(authenticate({ login: 'ada', password }));
  await bank.disturb({ path: 'push_devices', isHeld: true });
  await dispatch(deleteTokenAndLogout());
  expect(await bank.requests('tokens')).toMatchObject([{ method: 'DELETE' }]);
  await bank.goOn();
});

test('a removed member’s access ends also where no messages arrive', async () => {
  Object.assign(buildConfiguration, { GOOGLE_SERVICES_FILE_IOS: '' });
  const { dispatch } = createTestStore();
  for (const login of ['ada', 'carl']) {
    await dispatch(authenticate({ login, password }));
  }
  dispatch(removeProfile('member-ada'));
  await waitFor(async () => expect(await bank.requests('tokens')).toMatchObject([{ method: 'DELETE' }]));
});

test('whoever was removed from the device is not known there by their face any more', () => {
  const { dispatch, getState } = createTestStore();
  for (const id of ['carl', 'ada']) {
    dispatch(receiveSession(reply(id)));
    dispatch(biometricsActions.addUser({ userId: id }));
  }
  dispatch(removeProfile('carl'));
  expect(getState().biometrics.enrolledUsers).toEqual(['ada']);
});

test('the enrolment form signs in once at a time, and can try again after a failure', async () => {
  const { dispatch, getState } = createTestStore();
  const first = dispatch(authenticate({ login: 'ada', password: 'guess' }));
  await expect(dispatch(authenticate({ login: 'ada', password }))).rejects.toThrow('Already logging in.');
  await expect(first).rejects.toMatchObject({ response: { status: 401 } });
  await dispatch(authenticate({ login: 'ada', password }));
  expect(selectUser(getState())?.username).toBe('ada');
});

test('whoever has signed in is not replaced by the late tokens of an enrolment', async () => {
  const { dispatch, getState } = createTestStore();
  const enrolment = dispatch(authenticate({ login: 'carl', password }));
  dispatch(receiveSession(reply('ada')));
  await expect(enrolment).rejects.toThrow('Somebody else');
  expect(selectUser(getState())?.id).toBe('ada');
});

const home: AddressRecord = { type: 'mailing' };
const work: AddressRecord = { type: 'primary' };
const untold: AddressRecord = { city: 'Maple River' };

test.each<[string, AddressRecord[] | undefined, AddressRecord | null]>([
  ['the primary one wins over an earlier one', [home, work], work],
  ['without a primary one the first counts', [untold, home], untold],
  ['without any there is none', undefined, null],
])('of the addresses %s', (_name, addresses, expected) => {
  const { dispatch, getState } = createTestStore();
  dispatch(sessionActions.updateUser({ id: 'ada', addresses }));
  expect(selectPrimaryAddress(getState())).toEqual(expected);
});
