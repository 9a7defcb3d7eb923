/*
 * Saves each kind of data from `savings` under each simulated network result, and checks that the
 * bank ends up with the same data as after a save without failures. A replacement for `fetch`
 * passes requests that change data through the current `weather`, which the test sets for the
 * first attempt and clears before a retry. The cases depend on their order, because the first one
 * for each kind of data provides the expected result.
 */
import { act } from '@testing-library/react-native';
import { setupPracticeBank } from 'testing/practiceBank';
import { createTestStore, renderAppHook, signIn } from 'testing/renderApp';
import { fetchAccounts } from '@/store/thunks/fetches';
import { askAs } from './business';
import { wait } from './phone';
import { savings } from './savings';

setupPracticeBank();

/**
 * Decides whether the request reaches the bank, by calling `send` or not, and what the app gets
 * back.
 */
type Weather = (send: () => Promise<Response>) => Promise<Response>;

/**
 * Kept before `beforeAll` replaces the global function. Otherwise `sendInWeather` would end up
 * calling itself.
 */
const { fetch: sendRequest } = globalThis;

let weather: Weather | undefined;
/**
 * While true, every request fails, including GET requests, so the app can't look up whether its
 * change arrived.
 */
let isOffline = false;
let underWay = 0;

async function lose(): Promise<never> {
  throw new TypeError('The connection is lost.');
}

/** Simulated results of the first request that saves the data. */
const weathers: [name: string, weather: Weather][] = [
  ['a successful request', (send) => send()],
  ['a lost request', lose],
  ['a lost response', (send) => send().then(lose)],
  [
    'a lost response and a lost connection',
    async (send) => {
      // The bank must answer before the connection goes, since `send` checks `isOffline` when it
      // is called.
      await send();
      isOffline = true;
      return lose();
    },
  ],
  ['a 503 response', async () => new Response('{"message":"Service unavailable"}', { status: 503 })],
  ['a 502 response from a gateway', (send) => send().then(() => new Response('<h1>Too late</h1>', { status: 502 }))],
  ['an empty response', (send) => send().then(({ ok }) => new Response(null, { status: ok ? 204 : 500 }))],
];

async function sendInWeather(url: string, options: RequestInit): Promise<Response> {
  const send = () => (isOffline ? lose() : sendRequest(url, options));
  underWay += 1;
  try {
    return await (weather && options.method !== 'GET' ? weather(send) : send());
  } finally {
    underWay -= 1;
  }
}

beforeAll(() => {
  // The app logs an error for each lost response.
  jest.spyOn(console, 'error').mockImplementation();
  Object.assign(globalThis, { fetch: sendInWeather });
});

/** Waits until the app has no requests in flight. */
async function rest(): Promise<void> {
  // Waits before the first check, because a request may start only shortly after the action that
  // causes it.
  do {
    await wait(20);
  } while (underWay > 0);
}

/** Serialises data without generated ids and timestamps. */
const omitChance = (known: unknown) =>
  JSON.stringify(known).replace(/[\da-f]{8}-[\da-f-]{27}|:\d{10}(\.\d+)?|\d{4}-\d\d-\d\dT[^"]+/g, '');

/** The bank's data after saving without failures, which is the first case for each kind of data. */
const expected = new Map<string, string>();

/**
 * Keeps the order of `weathers` within each kind of data, so the successful request runs first and
 * fills `expected`.
 */
const cases = Object.entries(savings).flatMap(([name, saving]) =>
  weathers.map(([weatherName, weather]) => [name, weatherName, saving, weather] as const),
);

test.each(cases)('%s is saved once and shown as saved after %s', async (name, _weather, saving, firstWeather) => {
  // Without `useLoad`, loading does nothing. Without `read`, both views of the store become
  // "null", and only the bank's data is really compared.
  const { member, url, useSave, useLoad = () => () => {}, read = () => {} } = saving;
  const askBank = async () => omitChance(await askAs(member, { url }));
  const store = createTestStore();
  await signIn(store, member);
  await store.dispatch(fetchAccounts());
  const { result } = await renderAppHook(() => ({ load: useLoad(), save: useSave() }), store);
  const load = () =>
    act(async () => {
      result.current.load();
      await rest();
    });
  await load();
  const before = await askBank();

  const save = () => act(() => Promise.allSettled([result.current.save()]));
  weather = firstWeather;
  const [first] = await save();
  // Must be read before the connection is restored below. An app that stayed offline may report a
  // failure although the bank has saved the change. Otherwise, a reported failure must mean that
  // the bank's data is unchanged.
  const canTell = !isOffline;
  weather = undefined;
  isOffline = false;
  if (first?.status === 'rejected') {
    expect(canTell ? await askBank() : before).toBe(before);
    expect(await save()).toMatchObject([{ status: 'fulfilled' }]);
  }
  await act(rest);
  const after = await askBank();
  expect(after).not.toBe(before);
  // Data saved twice, such as a friend added by both attempts, would differ from the result of the
  // successful case.
  expect(after).toBe(expected.get(name) ?? after);
  expected.set(name, after);

  // Read before loading again, to prove that the store was already up to date without a reload.
  const shown = omitChance(read(store.getState()) ?? null);
  await load();
  expect(omitChance(read(store.getState()) ?? null)).toBe(shown);
});
