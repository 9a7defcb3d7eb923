import { act } from '@testing-library/react-native';
import { setupPracticeBank } from 'testing/practiceBank';
import { createTestStore, renderAppHook, signIn } from 'testing/renderApp';
import { fetchAccounts } from '@/store/thunks/fetches';
import { askAs } from './business';
import { wait } from './phone';
import { savings } from './savings';

setupPracticeBank();

type Weather = (send: () => Promise<Response>) => Promise<Response>;

const { fetch: sendRequest } = globalThis;

let weather: Weather | undefined;
let isOffline = false;
let underWay = 0;

async function lose(): Promise<never> {
  throw new TypeError('The connection is lost.');
}

/** What becomes of the member's first try. */
const weathers: [name: string, weather: Weather][] = [
  ['fair weather', (send) => send()],
  ['a lost request', lose],
  ['a lost answer', (send) => send().then(lose)],
  [
    'a tunnel',
    async (send) => {
      await send();
      isOffline = true;
      return lose();
    },
  ],
  ['no service', async () => new Response('{"message":"Service unavailable"}', { status: 503 })],
  ['a late answer', (send) => send().then(() => new Response('<h1>Too late</h1>', { status: 502 }))],
  ['an empty answer', (send) => send().then(({ ok }) => new Response(null, { status: ok ? 204 : 500 }))],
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
  // The application tells of every answer that it misses.
  jest.spyOn(console, 'error').mockImplementation();
  Object.assign(globalThis, { fetch: sendInWeather });
});

/** Until everything has been answered that the application has asked for by itself. */
async function rest(): Promise<void> {
  do {
    await wait(20);
  } while (underWay > 0);
}

/** Without the ids that the bank has given, and the times. */
const omitChance = (known: unknown) =>
  JSON.stringify(known).replace(/[\da-f]{8}-[\da-f-]{27}|:\d{10}(\.\d+)?|\d{4}-\d\d-\d\dT[^"]+/g, '');

/** What the bank has when something was saved in fair weather, which comes first. */
const expected = new Map<string, string>();

const cases = Object.entries(savings).flatMap(([name, saving]) =>
  weathers.map(([weatherName, weather]) => [name, weatherName, saving, weather] as const),
);

test.each(cases)('%s: saved once in %s, and told as it is', async (name, _weather, saving, firstWeather) => {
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
  expect(after).toBe(expected.get(name) ?? after);
  expected.set(name, after);

  const shown = omitChance(read(store.getState()) ?? null);
  await load();
  expect(omitChance(read(store.getState()) ?? null)).toBe(shown);
});
