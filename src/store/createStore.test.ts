/*
 * Tests how the store is opened, encrypted, persisted and reset, on a simulated phone whose files
 * and keychain outlive a start. `start` loads the store's modules anew, so a test can sign in,
 * start again and see what was really persisted. Faults are injected by changing the phone memory
 * between starts, such as a full disk or a failing keychain. The memory is reset before each test,
 * so the tests don't depend on each other.
 */
import { getPhoneMemory, resetPhoneMemory } from 'testing/phoneMemory';
import { entities } from '@/library';
import { resetStore } from './older/actionCreators';
import type { OpenedStore } from './setupStore';
import { actions as sessionActions } from './slices/session';
import { MIGRATIONS } from './storeKey';

const CURRENT_SERVICE = String(MIGRATIONS[0].options.service);
const DEFAULT_SERVICE = 'org.mapleriver.quelm';

const REPLY = {
  token_type: 'Bearer',
  access_token: 'the-access-token',
  secret: 'the-signing-secret',
  expires_in: 36000,
  refresh_token: 'the-refresh-token',
  user: { id: 'member-ada', username: 'ada' },
};

const PAYMENT = {
  idempotencyKey: 'key',
  likeness: '$1 to Carl',
  wording: '$1 to Carl for the lunch',
  setting: 'transfers',
  writtenAt: Date.now(),
  outcome: 'unknown',
  message: 'Perhaps sent',
} as const;

beforeEach(() => {
  resetPhoneMemory();
});

/** Opens the store as in a new process. */
function start(): Promise<OpenedStore | false> {
  // Fresh modules forget the store that is already open. Without this, `createStore` would return
  // it, and nothing would be read from the phone.
  jest.resetModules();
  const { createStore }: typeof import('./createStore') = require('./createStore');
  return createStore();
}

async function startOrFail(): Promise<OpenedStore> {
  const opened = await start();
  if (!opened) {
    throw new Error('The store did not open.');
  }
  return opened;
}

async function signInAndStop(): Promise<void> {
  const { store, persistor } = await startOrFail();
  store.dispatch(sessionActions.receive(REPLY));
  // Writes the pending state now, because the next start reads only what has reached the phone.
  persistor.flush();
}

/**
 * Each call is another start, so it also performs whatever work a start does, such as retrying a
 * re-encryption.
 */
async function readStoredUsername(): Promise<string | undefined> {
  return (await startOrFail()).store.getState().session.user?.username;
}

function getKey(service: string): string | undefined {
  return getPhoneMemory().keychain.get(service)?.password;
}

test('the first start creates an encryption key of 16 printable characters, and later starts reuse it', async () => {
  await signInAndStop();
  const key = getKey(CURRENT_SERVICE);
  expect(key).toMatch(/^[!-~]{16}$/);
  expect(await readStoredUsername()).toBe('ada');
  const entry = { username: 'quelm', password: key, accessible: 'AccessibleAfterFirstUnlockThisDeviceOnly' };
  // Comparing the whole keychain also proves that no entry exists under the older service.
  expect([...getPhoneMemory().keychain]).toEqual([[CURRENT_SERVICE, entry]]);
});

test('a key in the older keychain entry is replaced, and a failed re-encryption is retried at the next start', async () => {
  await signInAndStop();
  const { keychain } = getPhoneMemory();
  // Moves the key to the older entry, as if the store had been written before the current entry
  // existed.
  keychain.set(DEFAULT_SERVICE, { username: 'quelm', password: String(getKey(CURRENT_SERVICE)) });
  keychain.delete(CURRENT_SERVICE);
  // On a full phone, the store can't be copied for its new key.
  getPhoneMemory().isFull = true;
  expect(await readStoredUsername()).toBe('ada');
  // Counts encrypted files with content. The failed attempt must leave the original as the only
  // one.
  expect([...getPhoneMemory().files.values()].filter(({ key, entries }) => key && entries.size > 0)).toHaveLength(1);
  getPhoneMemory().isFull = false;
  expect(await readStoredUsername()).toBe('ada');
  expect(getKey(CURRENT_SERVICE)).not.toBe(getKey(DEFAULT_SERVICE));
  const stores = [...getPhoneMemory().files.values()].filter(({ key, entries }) => key && entries.size > 0);
  // Only the store with the new key may remain, so the one with the older key must have been
  // emptied or removed.
  expect(stores.map(({ key }) => key)).toEqual([getKey(CURRENT_SERVICE)]);
  expect(await readStoredUsername()).toBe('ada');
});

test('an interrupted re-encryption is finished at the next start without data loss', async () => {
  await signInAndStop();
  const { keychain } = getPhoneMemory();
  keychain.set(DEFAULT_SERVICE, { username: 'quelm', password: String(getKey(CURRENT_SERVICE)) });
  // The current entry already has a key, but the store is still encrypted with the older one. The
  // start must try both.
  keychain.set(CURRENT_SERVICE, { username: 'quelm', password: 'a key not in use' });
  expect(await readStoredUsername()).toBe('ada');
  expect(await readStoredUsername()).toBe('ada');
});

test('a second call of createStore returns the same store', async () => {
  const opened = await start();
  // Without `resetModules`, this returns the module that `start` has loaded, including its open
  // store.
  const { createStore }: typeof import('./createStore') = require('./createStore');
  expect(await createStore()).toBe(opened);
});

test('two simultaneous retries after a failed start open only one store', async () => {
  getPhoneMemory().keychainFault = 'read';
  expect(await start()).toBe(false);
  getPhoneMemory().keychainFault = undefined;
  const { recreateStore }: typeof import('./createStore') = require('./createStore');
  const [first, second] = await Promise.all([recreateStore(), recreateStore()]);
  // Two failed starts would both return false and pass the next comparison, so this first requires
  // an opened store.
  expect(first).toHaveProperty('store');
  expect(second).toBe(first);
});

describe('errors when the store opens', () => {
  test('an unreadable keychain prevents the start, and the persisted state is kept', async () => {
    await signInAndStop();
    getPhoneMemory().keychainFault = 'read';
    expect(await start()).toBe(false);
    getPhoneMemory().keychainFault = undefined;
    expect(await readStoredUsername()).toBe('ada');
  });

  test('a keychain that rejects the first key prevents the start', async () => {
    getPhoneMemory().keychainFault = 'write';
    expect(await start()).toBe(false);
  });

  test('persisted state with invalid JSON is reported, and the application starts without it', async () => {
    await signInAndStop();
    // The JSON is cut off after the first property name, so parsing it throws a `SyntaxError`.
    getPhoneMemory().files.get('global-app-storage')?.entries.set('persist:root', '{"session":');
    jest.mocked(console.warn).mockClear();
    expect(await readStoredUsername()).toBeUndefined();
    expect(console.warn).toHaveBeenCalledWith('Crash report:', expect.any(SyntaxError));
  });

  test.each<[string, service: string[]]>([
    ['no key', []],
    ['only a wrong key in the older entry', [DEFAULT_SERVICE]],
    ['only a wrong key in the current entry', [CURRENT_SERVICE]],
  ])('the store starts empty if the keychain contains %s', async (_name, services) => {
    await signInAndStop();
    getPhoneMemory().keychain = new Map(services.map((service) => [service, { username: 'quelm', password: 'other' }]));
    expect(await readStoredUsername()).toBeUndefined();
    // A second sign-in shows that the emptied store can be written and read again, and isn't just
    // open.
    await signInAndStop();
    expect(await readStoredUsername()).toBe('ada');
  });
});

test('the user and the refresh token are persisted, but not the access token and its secret', async () => {
  await signInAndStop();
  // Joins all stored values, so that a token is found under whichever key it was written.
  const written = [...(getPhoneMemory().files.get('global-app-storage')?.entries.values() ?? [])].join();
  expect(written).toContain('the-refresh-token');
  expect(written).not.toMatch(/the-access-token|the-signing-secret/);

  // After a new start, the session has its user and refresh token but is inactive, with all access
  // token fields null.
  const { session } = (await startOrFail()).store.getState();
  expect(session).toMatchObject({ user: REPLY.user, status: 'inactive', startedAt: null, isCreating: false });
  expect(session.tokens).toEqual({
    access: { type: null, value: null, secret: null, expiresIn: null, lastUpdated: null },
    refresh: { type: 'Bearer', value: 'the-refresh-token' },
  });
});

// The locale shows the difference: a soft reset keeps "fr", and a hard one returns to "en".
test.each([
  ['soft', false, 'fr'],
  ['hard', true, 'en'],
])('a %s reset removes the user and keeps the generally available features', async (_name, hard, locale) => {
  const { store, persistor } = await startOrFail();
  const { ga } = store.getState().featureStatus;
  store.dispatch(sessionActions.receive(REPLY));
  store.dispatch({ type: 'l10n/setLocale', payload: 'fr' });
  store.dispatch(resetStore(hard));
  persistor.flush();
  expect(store.getState()).toMatchObject({ session: { user: null }, user: { user: null }, l10n: { locale } });
  expect(store.getState().featureStatus.ga).toEqual(ga);
  // Two empty objects would also be equal, so the number of features is checked too.
  expect(Object.keys(ga)).toHaveLength(12);
  expect((await startOrFail()).store.getState()).toMatchObject({ session: { user: null }, l10n: { locale } });
});

test('the store is re-encrypted with a new key after all members have been removed', async () => {
  await signInAndStop();
  const { store } = await startOrFail();
  const oldKey = getKey(CURRENT_SERVICE);
  store.dispatch(resetStore(true));
  // The re-encryption continues after `dispatch` has returned, so the test waits for a timer
  // before it looks at the files.
  await new Promise((resolve) => setTimeout(resolve, 0));
  const stores = [...getPhoneMemory().files.values()].filter(({ key, entries }) => key && entries.size > 0);
  expect(stores.map(({ key }) => key)).toEqual([getKey(CURRENT_SERVICE)]);
  expect(getKey(CURRENT_SERVICE)).not.toBe(oldKey);
});

/**
 * Causes the fault at once and returns a function that ends it, for use before the next start.
 */
function breakPhone(fault: Partial<ReturnType<typeof getPhoneMemory>>) {
  Object.assign(getPhoneMemory(), fault);
  return () => Object.assign(getPhoneMemory(), { isFull: false, keychainFault: undefined });
}

/**
 * Remembers the key before the reset. Putting it back later leaves the keychain as if the new key
 * had never been saved.
 */
function restoreCurrentKey() {
  const { keychain } = getPhoneMemory();
  const entry = { username: 'quelm', password: String(getKey(CURRENT_SERVICE)) };
  return () => keychain.set(CURRENT_SERVICE, entry);
}

test.each([
  ['the phone is full', () => breakPhone({ isFull: true })],
  ['the keychain rejects the new key', () => breakPhone({ keychainFault: 'write' })],
  ['the process ends before the current keychain entry has the new key', restoreCurrentKey],
])('a payment with an unknown outcome survives the removal of all members if %s', async (_name, causeFault) => {
  const { store } = await startOrFail();
  store.dispatch(sessionActions.receive(REPLY));
  store.dispatch(entities.transfers.paymentJournalActions.write(PAYMENT));
  // The fault must begin before the reset and end before the next start, so that only the
  // re-encryption is affected.
  const beforeNextStart = causeFault();
  store.dispatch(resetStore(true));
  await new Promise((resolve) => setTimeout(resolve, 0));
  beforeNextStart();
  const { session, paymentJournal } = (await startOrFail()).store.getState();
  expect(session.user).toBeNull();
  // The journal is indexed by idempotency key, which is "key" for this payment.
  expect(paymentJournal).toHaveProperty('key.outcome', 'unknown');
});

test('a change of the user in the session updates the copy of the user in the library', async () => {
  const { store } = await startOrFail();
  store.dispatch(sessionActions.receive(REPLY));
  store.dispatch(sessionActions.patchUser({ first_name: 'Ada' }));
  expect(store.getState().user.user).toEqual({ ...REPLY.user, first_name: 'Ada' });
});

test('dispatch returns the error of a reducer, and the store keeps working', async () => {
  const { store } = await startOrFail();
  // The action has no payload, which makes the reducer throw. The error comes back as the return
  // value instead of reaching the caller as an exception.
  expect(store.dispatch({ type: 'session/receive' })).toBeInstanceOf(TypeError);
  store.dispatch(sessionActions.receive(REPLY));
  expect(store.getState().session.user).toEqual(REPLY.user);
});
