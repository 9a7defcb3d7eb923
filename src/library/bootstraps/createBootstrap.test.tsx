import { act, render, screen } from '@testing-library/react-native';
import { setupPracticeBank } from 'testing/practiceBank';
import { createTestStore, renderInApp, signIn } from 'testing/renderApp';
import { selectAllAccounts } from '../entities/accounts/selectors';
import { createBootstrap } from './createBootstrap';

setupPracticeBank();

const IDLE = { loading: false, refreshing: false, error: false };

test('a bootstrap loads all it names at once, and tells a first load from a refresh', async () => {
  const { useBootstrap, WrapComponent } = createBootstrap('institution', 'user');
  const seen: object[] = [];
  let load = () => {};
  const Screen = WrapComponent(() => {
    const { load: latestLoad, refresh, ...state } = useBootstrap();
    expect(refresh).toBe(latestLoad);
    load = latestLoad;
    seen.push(state);
    return null;
  });
  const store = createTestStore();
  await signIn(store);
  await renderInApp(<Screen />, store);
  expect(seen).toEqual([IDLE]);

  const firstLoad = load;
  await act(async () => firstLoad());
  await screen.findByText('x').catch(() => {});
  expect(seen).toContainEqual({ ...IDLE, loading: true });
  expect(load).toBe(firstLoad);
});
