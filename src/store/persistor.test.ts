/*
 * Runs the real store on a fake device to check what a later start of the application finds in
 * storage. Each call of `start` on the same device stands for a new process: it builds a new store
 * from the entries that earlier ones left. Tests change one store, let its save happen by a flush,
 * a microtask or the timers, and then read the state of the next. The device can also drop writes
 * after a given count or reject long texts, which imitates a killed process and a full phone.
 */
import { entities } from '@/library';
import { resetStore } from './older/actionCreators';
import { setupStore } from './setupStore';
import { actions as localSettingsActions } from './slices/localSettings';
import { actions as mfaActions } from './slices/mfa';
import { actions as sessionActions } from './slices/session';
import { receiveSession, removeProfile } from './thunks/session';

beforeEach(() => {
  // Delayed saves now wait until a test runs the timers or calls `flush`.
  jest.useFakeTimers();
});

/**
 * The id is part of each credential, so a search of the raw entries for a member's name also finds
 * leftover tokens.
 */
const createToken = (id: string) => ({
  token_type: 'Bearer',
  access_token: `access of ${id}`,
  secret: `secret of ${id}`,
  expires_in: 36000,
  refresh_token: `refresh of ${id}`,
  user: { id },
});

/** A fake device whose process can end before any write. */
function createDevice() {
  const entries = new Map<string, string>();
  const written: string[] = [];
  let writesLeft = Number.POSITIVE_INFINITY;
  let longestText = Number.POSITIVE_INFINITY;
  // Once the count is used up, changes are dropped silently, as a killed process can't report an
  // error. After `endAfterWrites(2)`, two writes succeed, and the third is lost and makes
  // `hasEnded` true.
  const write = (name: string, change: () => void) => {
    writesLeft -= 1;
    if (writesLeft >= 0) {
      written.push(name);
      change();
    }
  };
  return {
    entries,
    // Empties the list, so each call reports the writes since the last one. `persist:root` is
    // reported as `root`.
    takeWritten: () => written.splice(0).map((name) => name.split(':')[1]),
    endAfterWrites: (count: number) => {
      writesLeft = count;
    },
    hasEnded: () => writesLeft < 0,
    /** Rejects longer texts from now on. */
    fill(longest = 0) {
      longestText = longest;
    },
    start() {
      // A new process may write again, but the limit set by `fill` stays, because a restart frees
      // no storage.
      writesLeft = Number.POSITIVE_INFINITY;
      return setupStore({
        get: (name) => entries.get(name),
        set(name, text) {
          if (text.length > longestText) {
            throw new Error('The device is full.');
          }
          write(name, () => entries.set(name, text));
        },
        // Removing a missing entry doesn't count as a write. Removal has no length check, so it
        // also works on a full device.
        remove: (name) => entries.has(name) && write(name, () => entries.delete(name)),
      });
    },
  };
}

/**
 * Combines values from two slices, so that a mixture such as Ada's session with Carl's MFA device
 * becomes visible.
 */
function readMember({ store }: ReturnType<typeof setupStore>) {
  const { session, mfa } = store.getState();
  return [session.user?.id, session.tokens.refresh.value, mfa.devices[0]?.value];
}

function signIn({ store, persistor }: ReturnType<typeof setupStore>, id: string) {
  store.dispatch(resetStore());
  store.dispatch(sessionActions.receive(createToken(id)));
  store.dispatch(mfaActions.receive({ results: [{ id: 'device', type: 'email', value: `${id}@example.com` }] }));
  persistor.flush();
}

test('a process that ends during a save never mixes the data of two members', () => {
  const ada = ['ada', 'refresh of ada', 'ada@example.com'];
  const carl = ['carl', 'refresh of carl', 'carl@example.com'];
  const seen: unknown[] = [];
  // Each round lets the second sign-in make one more write than the round before. The loop ends
  // with the first round in which the save completes.
  for (let writes = 0, hasEnded = true; hasEnded; writes += 1) {
    const device = createDevice();
    signIn(device.start(), 'ada');
    // The store must be started before the limit is set, because `start` lifts it. For the same
    // reason `hasEnded` is read before the next start.
    const second = device.start();
    device.endAfterWrites(writes);
    signIn(second, 'carl');
    hasEnded = device.hasEnded();
    const member = readMember(device.start());
    expect([ada, carl]).toContainEqual(member);
    seen.push(member[0]);
    // The remains of the interrupted save don't affect the next member.
    signIn(device.start(), 'eve');
    expect(readMember(device.start())[0]).toBe('eve');
    // Searches names and texts of all entries, including those that no start would read any more.
    expect(JSON.stringify([...device.entries])).not.toMatch(/ada|carl/);
  }
  // Both members must turn up: Ada when no write got through, Carl once the save was complete.
  expect(new Set(seen)).toEqual(new Set(['ada', 'carl']));
});

test('only changed slices are written, after a delay', () => {
  const device = createDevice();
  signIn(device.start(), 'ada');
  // Discards the writes of the sign-in, so that the next check sees just those of the restart.
  device.takeWritten();
  const { store } = device.start();
  jest.runAllTimers();
  expect(device.takeWritten()).toEqual([]);

  store.dispatch(localSettingsActions.acceptRDCTerms());
  store.dispatch(localSettingsActions.dismissBiometricsPrompt());
  // This field of the session isn't persisted.
  store.dispatch(sessionActions.restartSession());
  expect(device.takeWritten()).toEqual([]);
  jest.runAllTimers();
  expect(new Set(device.takeWritten())).toEqual(new Set(['localSettings', 'root']));
});

test('a sign-in and a sign-out are persisted immediately', async () => {
  const device = createDevice();
  const { store } = device.start();
  store.dispatch(sessionActions.receive(createToken('ada')));
  // Lets pending microtasks run but no timers, so a save that waited for the usual delay would be
  // missed.
  await Promise.resolve();
  expect(readMember(device.start())[0]).toBe('ada');
  store.dispatch(resetStore());
  await Promise.resolve();
  expect(readMember(device.start())[0]).toBeUndefined();
});

const PAYMENT = {
  idempotencyKey: 'key',
  likeness: '$1 to Carl',
  wording: '$1 to Carl for the lunch',
  setting: 'transfers',
  writtenAt: Date.now(),
  outcome: 'unknown',
  message: 'Perhaps sent',
} as const;

test('a payment is persisted immediately, and survives a hard reset until its outcome is reported', async () => {
  const device = createDevice();
  const { store } = device.start();
  const { write, tell } = entities.transfers.paymentJournalActions;
  store.dispatch(write({ ...PAYMENT, outcome: 'done' }));
  // There is no `await` after the dispatch: the payment must be in storage before `dispatch`
  // returns.
  expect(device.start().store.getState().paymentJournal).toHaveProperty('key.outcome', 'done');
  store.dispatch(resetStore(true));
  await Promise.resolve();
  const next = device.start().store;
  expect(next.getState().paymentJournal).toHaveProperty('key');
  next.dispatch(tell('key'));
  expect(device.start().store.getState().paymentJournal).toEqual({});
});

test('without free storage, a hard reset still removes all members, and keeps payments with an unknown outcome', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const device = createDevice();
  const { store } = device.start();
  store.dispatch(receiveSession(createToken('ada')));
  store.dispatch(entities.transfers.paymentJournalActions.write(PAYMENT));
  // With a limit of 0, any text that isn't empty is rejected. The reset can then get rid of Ada's
  // data just by removing entries, and the payment has to survive in what was stored before.
  device.fill();
  store.dispatch(resetStore(true));
  await Promise.resolve();
  const next = device.start();
  expect([readMember(next), next.store.getState().userProfiles]).toEqual([[undefined, null, undefined], {}]);
  expect(next.store.getState().paymentJournal).toHaveProperty('key.outcome', 'unknown');
  expect(JSON.stringify([...device.entries])).not.toContain('ada');
});

test('on an almost full phone, a new member’s session and payments are saved, and the previous member’s MFA devices deleted', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const device = createDevice();
  const { store } = device.start();
  store.dispatch(receiveSession(createToken('ada')));
  store.dispatch(mfaActions.receive({ results: [{ id: 'device', type: 'email', value: 'ada@example.com' }] }));
  await Promise.resolve();
  device.fill(1000);
  store.dispatch(receiveSession(createToken('carl')));
  // As JSON, these 50 devices take more than 1,600 characters. The list exceeds the limit of
  // 1,000, while the smaller slices still fit.
  const results = Array.from({ length: 50 }, (_, index) => ({ id: `device ${index}`, type: 'totp' as const }));
  store.dispatch(mfaActions.receive({ results }));
  const { write } = entities.transfers.paymentJournalActions;
  expect(store.dispatch(write(PAYMENT))).not.toBeInstanceOf(Error);

  const next = device.start();
  // Carl's own devices couldn't be saved. The last value must then be undefined, not Ada's
  // address.
  expect(readMember(next)).toEqual(['carl', 'refresh of carl', undefined]);
  expect(next.store.getState().paymentJournal).toHaveProperty('key.outcome', 'unknown');
  expect(Object.keys(next.store.getState().userProfiles)).toEqual(['ada', 'carl']);
});

test('a removed profile is not restored, even if the application ends immediately', async () => {
  const device = createDevice();
  const { store } = device.start();
  store.dispatch(receiveSession(createToken('ada')));
  store.dispatch(receiveSession(createToken('carl')));
  await Promise.resolve();
  store.dispatch(removeProfile('ada'));
  await Promise.resolve();
  expect(Object.keys(device.start().store.getState().userProfiles)).toEqual(['carl']);
});

test('a store persisted by an earlier version is restored, with initial values for missing fields', () => {
  const device = createDevice();
  // In the earlier format, a single entry holds all slices, each as JSON text inside the JSON.
  // `_persist` is not a slice.
  device.entries.set(
    'persist:root',
    JSON.stringify({
      session: JSON.stringify({ user: { id: 'ada' }, tokens: { refresh: { type: 'Bearer', value: 'R' } } }),
      localSettings: JSON.stringify({ lastAcceptedRDCTerms: '2026-01-01T00:00:00+00:00' }),
      mfa: JSON.stringify({ devices: null }),
      _persist: JSON.stringify({ version: -1, rehydrated: true }),
    }),
  );
  const { store, persistor } = device.start();
  // Reading the earlier format writes nothing; the first save comes with the next change.
  expect(device.takeWritten()).toEqual([]);
  const expected = {
    session: {
      user: { id: 'ada' },
      tokens: { access: { value: null }, refresh: { value: 'R' } },
      skipBiometric: false,
    },
    localSettings: { lastAcceptedRDCTerms: '2026-01-01T00:00:00+00:00', biometrics: { lastDismissedAt: null } },
    mfa: { devices: [] },
  };
  expect(store.getState()).toMatchObject(expected);

  store.dispatch(sessionActions.skipBiometric());
  persistor.flush();
  expect(device.start().store.getState()).toMatchObject({
    ...expected,
    session: { ...expected.session, skipBiometric: true },
  });
});

test.each([
  ['contains invalid JSON', '{"user":'],
  ['contains no valid user', '{"user":{"id":{}},"tokens":{"refresh":{"type":"Bearer","value":"refresh of ada"}}}'],
])('if the persisted session %s, the data of its member is not restored', (_name, text) => {
  const device = createDevice();
  const opened = device.start();
  opened.store.dispatch(localSettingsActions.acceptRDCTerms());
  signIn(opened, 'ada');
  // Matches by prefix, since the name of an entry may continue after the name of the slice.
  for (const name of [...device.entries.keys()].filter((entry) => entry.startsWith('persist:session'))) {
    device.entries.set(name, text);
  }
  const second = device.start();
  // In the second case the refresh token itself is intact, but without a valid user it must not be
  // restored, nor may the MFA device from its separate slice.
  expect(readMember(second)).toEqual([undefined, null, undefined]);
  expect(second.store.getState().localSettings.lastAcceptedRDCTerms).toBeDefined();

  // There is no `resetStore` before this sign-in, so a device of Ada that was still stored would
  // show up under Carl.
  second.store.dispatch(sessionActions.receive(createToken('carl')));
  second.persistor.flush();
  expect(readMember(device.start())).toEqual(['carl', 'refresh of carl', undefined]);
});
