/*
 * Renders a screen inside a bootstrap, calls its `load` and checks the states that the screen sees
 * on the way. The requests go to the practice bank, so the tests also check what reaches the
 * store.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { setupPracticeBank } from 'testing/practiceBank';
import { createTestStore, renderInApp, signIn } from 'testing/renderApp';
import { selectAllAccounts } from '../entities/accounts/selectors';
import { createBootstrap } from './createBootstrap';

const bank = setupPracticeBank();

const IDLE = { loading: false, refreshing: false, error: false };

/** Renders a screen inside the bootstrap and records the state of each render. */
async function renderScreen({ useBootstrap, WrapComponent }: ReturnType<typeof createBootstrap>) {
  const seen: ReturnType<typeof useBootstrap>[] = [];
  const Screen = WrapComponent(() => {
    seen.push(useBootstrap());
    return null;
  });
  const store = createTestStore();
  await signIn(store);
  await renderInApp(<Screen />, store);
  const latest = () => seen[seen.length - 1];
  const load = async () => {
    // Keeps only the first render, so that the result contains just the states of this load. The
    // `load` of that render still works later, because it is stable and reads the latest request
    // hooks.
    seen.length = 1;
    await act(async () => seen[0]?.load());
    await waitFor(() => expect(latest()).toMatchObject({ loading: false, refreshing: false }));
    return seen.slice(1);
  };
  return { store, load, latest };
}

test('a bootstrap sends all its requests, with `loading` true the first time and `refreshing` true afterwards', async () => {
  const { load, latest, store } = await renderScreen(createBootstrap('institution', 'user'));
  expect(latest()).toMatchObject(IDLE);
  const first = latest();
  // `first` includes `load` and `refresh`, which are compared by reference, so this also fails if
  // they change between renders.
  expect(await load()).toContainEqual({ ...first, loading: true });
  expect(store.getState().institution.data).toHaveProperty('announcement');
  const again = await load();
  expect(again).toContainEqual({ ...first, refreshing: true });
  expect(again).not.toContainEqual({ ...first, loading: true });
});

test('a bootstrap reports a failed request, and stores the data of the other requests', async () => {
  const { load, latest, store } = await renderScreen(createBootstrap('institution', 'accounts'));
  // Only one of the two requests fails. That is enough for `error`, but must not stop the other
  // one.
  await bank.disturb({ path: 'institution', answer: { status: 500, body: {} } });
  await load();
  expect(latest()).toMatchObject({ ...IDLE, error: true });
  expect(selectAllAccounts(store.getState())).not.toHaveLength(0);
});

test('a bootstrap loads nothing outside of its provider', async () => {
  const { result } = await renderHook(createBootstrap('accounts').useBootstrap);
  expect(result.current).toMatchObject(IDLE);
  // Must not throw: the default context is an empty list, so there is nothing to send.
  result.current.load();
});
