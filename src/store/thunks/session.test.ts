/*
 * Tests how the session, the saved profiles and the tokens change as members sign in, switch,
 * expire and leave the device. Tests of pure state changes build token replies with `reply` and
 * dispatch `receiveSession` directly. Tests that involve requests sign in through `authenticate`
 * against the practice bank and then inspect what the bank received. Each test creates its own
 * store, but the server time, the build configuration and a mocked clock live outside it, so tests
 * that change the clocks set them back.
 */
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

/**
 * This password also signs in the other members of the practice bank in the tests below.
 */
const { password } = passwordGrant('ada');
/**
 * Each token contains the member's id, so an assertion can tell whose token was kept, sent or
 * cleared.
 */
const reply = (id: string) => ({
  token_type: 'Bearer',
  access_token: `access-${id}`,
  secret: `secret-${id}`,
  refresh_token: `refresh-${id}`,
  user: { id, username: id },
});

test('a sign-in restores the biometric setting of the member, even after the server has ended their access', () => {
  const { dispatch, getState } = createTestStore();
  dispatch(receiveSession(reply('ada')));
  dispatch(updateBiometrics());
  dispatch(receiveSession(reply('carl')));
  // The new member has no saved setting yet, so the value turned on for the previous member must
  // not carry over.
  expect(getState().session.activatedBiometric).toBe(false);
  // Discards the saved refresh token but keeps the biometric setting, which the next sign-in of
  // this member has to find again.
  dispatch(deactivateProfile('ada'));
  dispatch(receiveSession(reply('ada')));
  expect(getState().session.activatedBiometric).toBe(true);
  expect(getState().userProfiles).toMatchObject({
    ada: { activatedBiometric: true, tokens: { refresh: { value: 'refresh-ada' } } },
    carl: { activatedBiometric: false, tokens: { refresh: { value: 'refresh-carl' } } },
  });
  // Saved profiles may hold refresh tokens, but no access token or secret may appear anywhere in
  // them.
  expect(JSON.stringify(getState().userProfiles)).not.toMatch(/access-|secret-/);
});

test('a new member does not inherit the biometric setting of the previous member', () => {
  const { dispatch, getState } = createTestStore();
  dispatch(receiveSession(reply('ada')));
  dispatch(updateBiometrics());
  dispatch(deactivateProfile('ada'));
  // This profile only contains the biometric setting.
  dispatch(switchProfile('ada'));
  dispatch(receiveSession(reply('carl')));
  expect(getState().session.activatedBiometric).toBe(false);
});

test('a sign-in response without a refresh token keeps the previous refresh token', () => {
  const { dispatch, getState } = createTestStore();
  dispatch(receiveSession(reply('ada')));
  // `undefined` replaces the value from the spread, as if the server had left the field out.
  dispatch(receiveSession({ ...reply('ada'), refresh_token: undefined }));
  expect(getState().session.tokens.refresh.value).toBe('refresh-ada');
});

test('requests are not signed if the token response contains no secret', () => {
  const { dispatch, getState } = createTestStore();
  dispatch(receiveSession({ ...reply('ada'), secret: undefined }));
  // `toEqual` compares the complete headers, so an added signature header would fail the test.
  expect(selectAuthHeaders(getState())).toEqual({ Authorization: 'Bearer access-ada' });
});

test.each([
  ['no user', {}],
  ['another user', { user: { id: 'carl' } }],
])('updateUser rejects a response with %s, and the state does not change', (_name, changed) => {
  const { dispatch, getState } = createTestStore();
  dispatch(receiveSession(reply('ada')));
  const before = getState();
  // The error is thrown synchronously during the dispatch, so the call is wrapped in a function
  // for `toThrow` to catch it.
  expect(() => dispatch(updateUser(changed as Parameters<typeof updateUser>[0]))).toThrow();
  // `toBe` compares identity: even a new state object with equal contents would fail.
  expect(getState()).toBe(before);
});

test.each([
  ['a saved profile', () => lock(), 'ada'],
  ['an unknown profile', () => switchProfile('nobody'), undefined],
])('a switch to %s clears the access token', (_name, leave, remembered) => {
  const { dispatch, getState } = createTestStore();
  dispatch(receiveSession(reply('ada')));
  dispatch(leave());
  // Both cases lose the access token, but a saved profile still identifies its member, while an
  // unknown one leaves no user.
  expect([selectToken(getState()), selectUser(getState())?.id]).toEqual(['', remembered]);
});

test.each([
  ['the phone has slept for an hour', 1],
  ['the phone clock has been set back', -1],
])('activity does not extend the session after %s', (_name, hours) => {
  const { dispatch, getState } = createTestStore();
  dispatch(receiveSession(reply('ada')));
  // The real time is read before the mock takes effect. The clock then stands still 3,600,000 ms
  // later or earlier, depending on the sign of `hours`.
  const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + hours * 3_600_000);
  dispatch(extendSession());
  const isActive = selectIsSessionActive(getState());
  // Restored before the assertion, so that a failure doesn't leave the clock mocked for later
  // tests.
  clock.mockRestore();
  expect(isActive).toBe(false);
});

test('a session expires after an hour of server time, even if the phone clock has not advanced', () => {
  const { dispatch, getState } = createTestStore();
  // Imitates a response whose `Date` header is `passedMs` ahead of the phone. The phone clock
  // itself isn't mocked, so only the server time advances.
  const hearFromBank = (passedMs: number) =>
    updateServerTime({ date: new Date(Date.now() + passedMs).toUTCString() }, Date.now());
  hearFromBank(0);
  dispatch(receiveSession(reply('ada')));
  expect(selectIsSessionActive(getState())).toBe(true);
  hearFromBank(3_600_000);
  // The hour has already passed at this point, so the extension comes too late and must not revive
  // the session.
  dispatch(extendSession());
  expect(selectIsSessionActive(getState())).toBe(false);
  // The server time isn't part of the store, so the hour added above would otherwise affect later
  // tests.
  hearFromBank(0);
});

test('every profile switch changes the session id, even a switch back to the same member', () => {
  const { dispatch, getState } = createTestStore();
  dispatch(receiveSession(reply('carl')));
  dispatch(receiveSession(reply('ada')));
  const clock = jest.spyOn(Date, 'now');
  // The switches happen at the mocked times 0, 1 and 2. The first and last go to the same member,
  // so an id made from the member alone would repeat.
  const marks = ['ada', 'carl', 'ada'].map((id, index) => {
    clock.mockReturnValue(index);
    dispatch(switchProfile(id));
    return selectSessionId(getState());
  });
  clock.mockRestore();
  // A set drops duplicates, so a size of 3 means that no two switches gave the same id.
  expect(new Set(marks).size).toBe(3);
});

test('a sign-in response without a user is rejected, and the state does not change', () => {
  const { dispatch, getState } = createTestStore();
  dispatch(receiveSession(reply('ada')));
  const before = getState();
  expect(() => dispatch(receiveSession({ ...reply('carl'), user: undefined }))).toThrow();
  expect(getState()).toBe(before);
});

test('removing all members from the device also revokes the access token', async () => {
  const { dispatch, getState } = createTestStore();
  await dispatch(authenticate({ login: 'ada', password }));
  // Read before signing out, because the token is gone from the state afterwards.
  const token = selectToken(getState());
  await dispatch(deleteTokenAndLogout());
  expect(getState()).toMatchObject({ session: { user: null }, userProfiles: {} });
  expect(await bank.requests('tokens')).toMatchObject([{ method: 'DELETE', body: { token } }]);
});

test('removed members no longer receive push notifications on the device', async () => {
  Object.assign(buildConfiguration, { GOOGLE_SERVICES_FILE_IOS: 'maple_river/GoogleService-Info.plist' });
  const { dispatch } = createTestStore();
  for (const login of ['ada', 'carl', 'vera']) {
    await dispatch(authenticate({ login, password }));
  }
  // The practice bank gives the login `ada` the user id `member-ada`, unlike `reply`, which uses
  // the login as the id.
  dispatch(removeProfile('member-ada'));
  await dispatch(deleteTokenAndLogout());
  // `removeProfile` isn't awaited and its requests continue in the background, so the test waits
  // until all three tokens have been revoked.
  await waitFor(async () => expect(await bank.requests('tokens')).toHaveLength(3));
  const registrations = await bank.requests('push_devices');
  expect(registrations.map(({ body }) => body)).toEqual(Array(3).fill(expect.objectContaining({ active: false })));
  const signers = registrations.map(({ headers }) => headers.authorization);
  const ended = (await bank.requests('tokens')).map(({ body }) => `Bearer ${Object(body).token}`);
  // Each member's push registration has to be ended with the same access token that is revoked
  // afterwards. Sets are compared because the order of the members doesn't matter.
  expect(new Set(signers)).toEqual(new Set(ended));
});

test('the access token is revoked even if the push notification request times out', async () => {
  Object.assign(buildConfiguration, { GOOGLE_SERVICES_FILE_IOS: 'maple_river/GoogleService-Info.plist' });
  const { dispatch } = createTestStore();
  await dispatch(authenticate({ login: 'ada', password }));
  // The bank holds back its answer, so the push request stays pending until `goOn` is called.
  await bank.disturb({ path: 'push_devices', isHeld: true });
  await dispatch(deleteTokenAndLogout());
  // `revokeAccess` stops waiting after `PATIENCE_MS`, 3000 ms, and then sends the DELETE, so the
  // sign-out completes although the push request is still unanswered.
  expect(await bank.requests('tokens')).toMatchObject([{ method: 'DELETE' }]);
  await bank.goOn();
});

test('removing a profile revokes its access even in a build without push notifications', async () => {
  Object.assign(buildConfiguration, { GOOGLE_SERVICES_FILE_IOS: '' });
  const { dispatch } = createTestStore();
  for (const login of ['ada', 'carl']) {
    await dispatch(authenticate({ login, password }));
  }
  dispatch(removeProfile('member-ada'));
  await waitFor(async () => expect(await bank.requests('tokens')).toMatchObject([{ method: 'DELETE' }]));
});

test('removing a profile also removes its enrolment for biometric sign-in', () => {
  const { dispatch, getState } = createTestStore();
  for (const id of ['carl', 'ada']) {
    dispatch(receiveSession(reply(id)));
    dispatch(biometricsActions.addUser({ userId: id }));
  }
  dispatch(removeProfile('carl'));
  expect(getState().biometrics.enrolledUsers).toEqual(['ada']);
});

test('the enrolment form sends one sign-in at a time, and allows a retry after an error', async () => {
  const { dispatch, getState } = createTestStore();
  // Not awaited, so this sign-in is still in progress when the next line starts another one.
  const first = dispatch(authenticate({ login: 'ada', password: 'guess' }));
  await expect(dispatch(authenticate({ login: 'ada', password }))).rejects.toThrow('Already logging in.');
  await expect(first).rejects.toMatchObject({ response: { status: 401 } });
  // Succeeds because the failed attempt has cleared `isCreating`. Otherwise this call would also
  // reject with "Already logging in."
  await dispatch(authenticate({ login: 'ada', password }));
  expect(selectUser(getState())?.username).toBe('ada');
});

test('a late response to the sign-in after an enrolment does not replace a member who has signed in meanwhile', async () => {
  const { dispatch, getState } = createTestStore();
  // The thunk runs up to its first `await` during the dispatch, so it has noted the old session id
  // before the next line signs in another member.
  const enrolment = dispatch(authenticate({ login: 'carl', password }));
  dispatch(receiveSession(reply('ada')));
  await expect(enrolment).rejects.toThrow('The session changed');
  expect(selectUser(getState())?.id).toBe('ada');
});

const home: AddressRecord = { type: 'mailing' };
const work: AddressRecord = { type: 'primary' };
/**
 * Has no `type` at all. In the second case below it comes first and is chosen, although the other
 * address has a type.
 */
const untold: AddressRecord = { city: 'Maple River' };

test.each<[string, AddressRecord[] | undefined, AddressRecord | null]>([
  ['the one with the type "primary"', [home, work], work],
  ['the first one if none has the type "primary"', [untold, home], untold],
  ['null without any addresses', undefined, null],
])('the primary address of a member is %s', (_name, addresses, expected) => {
  const { dispatch, getState } = createTestStore();
  dispatch(sessionActions.updateUser({ id: 'ada', addresses }));
  expect(selectPrimaryAddress(getState())).toEqual(expected);
});
