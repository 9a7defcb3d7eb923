import { getPhoneMemory, resetPhoneMemory } from 'testing/phoneMemory';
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

beforeEach(() => {
  resetPhoneMemory();
});

/** Starts the application's store as a new process would. */
function start(): Promise<OpenedStore | false> {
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
  persistor.flush();
}

async function readStoredUsername(): Promise<string | undefined> {
  return (await startOrFail()).store.getState().session.user?.username;
}

function getKey(service: string): string | undefined {
  return getPhoneMemory().keychain.get(service)?.password;
}

test('the first start makes one key of 16 printable characters, and later ones keep it', async () => {
  await signInAndStop();
  const key = getKey(CURRENT_SERVICE);
  expect(key).toMatch(/^[!-~]{16}$/);
  expect(await readStoredUsername()).toBe('ada');
  const entry = { username: 'quelm', password: key, accessible: 'AccessibleAfterFirstUnlockThisDeviceOnly' };
  expect([...getPhoneMemory().keychain]).toEqual([[CURRENT_SERVICE, entry]]);
});

test('a key under the older entry is replaced, and the store moves to the new one', async () => {
  await signInAndStop();
  const { keychain } = getPhoneMemory();
  keychain.set(DEFAULT_SERVICE, { username: 'quelm', password: String(getKey(CURRENT_SERVICE)) });
  keychain.delete(CURRENT_SERVICE);
  // A full phone has no room for the copy.
  getPhoneMemory().isFull = true;
  expect(await readStoredUsername()).toBe('ada');
  expect([...getPhoneMemory().files.values()].filter(({ key, entries }) => key && entries.size > 0)).toHaveLength(1);
  getPhoneMemory().isFull = false;
  expect(await readStoredUsername()).toBe('ada');
  expect(getKey(CURRENT_SERVICE)).not.toBe(getKey(DEFAULT_SERVICE));
  const stores = [...getPhoneMemory().files.values()].filter(({ key, entries }) => key && entries.size > 0);
  expect(stores.map(({ key }) => key)).toEqual([getKey(CURRENT_SERVICE)]);
  expect(await readStoredUsername()).toBe('ada');
});

test('a process that ended before re-encrypting loses nothing', async () => {
  await signInAndStop();
  const { keychain } = getPhoneMemory();
  keychain.set(DEFAULT_SERVICE, { username: 'quelm', password: String(getKey(CURRENT_SERVICE)) });
  keychain.set(CURRENT_SERVICE, { username: 'quelm', password: 'a key not in use' });
  expect(await readStoredUsername()).toBe('ada');
  expect(await readStoredUsername()).toBe('ada');
});

test('an application that is drawn anew keeps its store', async () => {
  const opened = await start();
  const { createStore }: typeof import('./createStore') = require('./createStore');
  expect(await createStore()).toBe(opened);
});

test('two quick tries after a failure open one store', async () => {
  getPhoneMemory().keychainFault = 'read';
  expect(await start()).toBe(false);
  getPhoneMemory().keychainFault = undefined;
  const { recreateStore }: typeof import('./createStore') = require('./createStore');
  const [first, second] = await Promise.all([recreateStore(), recreateStore()]);
  expect(first).toHaveProperty('store');
  expect(second).toBe(first);
});

describe('a start that is reported', () => {
  test('a keychain that can not be read stops the start and changes nothing', async () => {
    await signInAndStop();
    getPhoneMemory().keychainFault = 'read';
    expect(await start()).toBe(false);
    getPhoneMemory().keychainFault = undefined;
    expect(await readStoredUsername()).toBe('ada');
  });

  test('a keychain that refuses the first key stops the start', async () => {
    getPhoneMemory().keychainFault = 'write';
    expect(await start()).toBe(false);
  });

  test('stored state that can not be parsed is reported, and the application starts without it', async () => {
    await signInAndStop();
    getPhoneMemory().files.get('global-app-storage')?.entries.set('persist:root', '{"session":');
    jest.mocked(console.warn).mockClear();
    expect(await readStoredUsername()).toBeUndefined();
    expect(console.warn).toHaveBeenCalledWith('Crash report:', expect.any(SyntaxError));
  });

  test.each<[string, service: string[]]>([
    ['no key', []],
    ['only an outdated key', [DEFAULT_SERVICE]],
    ['only a key that was never used', [CURRENT_SERVICE]],
  ])('a keychain with %s for the stored state leads to a fresh start', async (_name, services) => {
    await signInAndStop();
    getPhoneMemory().keychain = new Map(services.map((service) => [service, { username: 'quelm', password: 'other' }]));
    expect(await readStoredUsername()).toBeUndefined();
    await signInAndStop();
    expect(await readStoredUsername()).toBe('ada');
  });
});

test('the device keeps who was signed in, but neither the access token nor its secret', async () => {
  await signInAndStop();
  const written = [...(getPhoneMemory().files.get('global-app-storage')?.entries.values() ?? [])].join();
  expect(written).toContain('the-refresh-token');
  expect(written).not.toMatch(/the-access-token|the-signing-secret/);

  const { session } = (await startOrFail()).store.getState();
  expect(session).toMatchObject({ user: REPLY.user, status: 'inactive', startedAt: null, isCreating: false });
  expect(session.tokens).toEqual({
    access: { type: null, value: null, secret: null, expiresIn: null, lastUpdated: null },
    refresh: { type: 'Bearer', value: 'the-refresh-token' },
  });
});

test.each([
  ['soft', false, 'fr'],
  ['hard', true, 'en'],
])('a %s reset clears the member and keeps the features', async (_name, hard, locale) => {
  const { store, persistor } = await startOrFail();
  const { ga } = store.getState().featureStatus;
  store.dispatch(sessionActions.receive(REPLY));
  store.dispatch({ type: 'l10n/setLocale', payload: 'fr' });
  store.dispatch(resetStore(hard));
  persistor.flush();
  expect(store.getState()).toMatchObject({ session: { user: null }, user: { user: null }, l10n: { locale } });
  expect(store.getState().featureStatus.ga).toEqual(ga);
  expect(Object.keys(ga)).toHaveLength(12);
  expect((await startOrFail()).store.getState()).toMatchObject({ session: { user: null }, l10n: { locale } });
});

test('what a forgotten device still holds in its files can be read by no key that is left', async () => {
  await signInAndStop();
  const { store } = await startOrFail();
  const oldKey = getKey(CURRENT_SERVICE);
  store.dispatch(resetStore(true));
  await new Promise((resolve) => setTimeout(resolve, 0));
  const stores = [...getPhoneMemory().files.values()].filter(({ key, entries }) => key && entries.size > 0);
  expect(stores.map(({ key }) => key)).toEqual([getKey(CURRENT_SERVICE)]);
  expect(getKey(CURRENT_SERVICE)).not.toBe(oldKey);
});

test('the library follows the user of the session', async () => {
  const { store } = await startOrFail();
  store.dispatch(sessionActions.receive(REPLY));
  store.dispatch(sessionActions.patchUser({ first_name: 'Ada' }));
  expect(store.getState().user.user).toEqual({ ...REPLY.user, first_name: 'Ada' });
});

test('a reducer that throws stops nothing', async () => {
  const { store } = await startOrFail();
  expect(store.dispatch({ type: 'session/receive' })).toBeInstanceOf(TypeError);
  store.dispatch(sessionActions.receive(REPLY));
  expect(store.getState().session.user).toEqual(REPLY.user);
});
