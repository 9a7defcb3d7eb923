import { setUser } from '@sentry/react-native';
import { act } from '@testing-library/react-native';
import { renderAppHook } from 'testing/renderApp';
import { analyticsMemory } from '@/platform/analytics';
import { resetStore } from '@/store/older/actionCreators';
import { lock, receiveSession, updateBiometrics } from '@/store/thunks/session';
import { useAnalytics, useCrashReportUser } from './memberIdentity';

test('analytics and crash reports identify the member by id only, until they are removed from the device', async () => {
  const { store } = await renderAppHook(() => {
    useAnalytics();
    useCrashReportUser();
  });
  const user = { id: '1', username: 'ada', first_name: 'Ada', email: 'ada@example.com' };
  const reply = { token_type: 'Bearer', access_token: 'T', secret: 'S', refresh_token: 'R', user };

  await act(async () => store.dispatch(receiveSession(reply)));
  await act(async () => store.dispatch(lock()));
  await act(async () => store.dispatch(updateBiometrics()));
  const userProperties = { biometrics_enabled: 'true', user_profile_count: '1' };
  expect(analyticsMemory).toMatchObject({ userId: '1', userProperties });

  await act(async () => store.dispatch(resetStore(true)));
  const noProperties = { biometrics_enabled: null, user_profile_count: null };
  expect(analyticsMemory).toMatchObject({ userId: null, userProperties: noProperties });
  expect(jest.mocked(setUser).mock.calls).toEqual([[null], [{ id: '1' }], [null]]);
});
