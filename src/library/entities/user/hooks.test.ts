/*
 * Signs in to the practice bank, fetches the user through the hooks and checks what they return.
 * The request must carry a signature header, and the session and the user slice must hold equal
 * users afterwards.
 */
import { act, waitFor } from '@testing-library/react-native';
import { setupPracticeBank } from 'testing/practiceBank';
import { createTestStore, renderAppHook, signIn } from 'testing/renderApp';
import { useCurrentUserFullName, useFetchUser, useIsBusinessUser, useIsDualApprovalRequired } from './hooks';
import { userActions } from './slice';

const bank = setupPracticeBank();

function useSignedInUser() {
  return {
    ...useFetchUser(),
    fullName: useCurrentUserFullName(),
    isBusiness: useIsBusinessUser(),
    needsSecondApproval: useIsDualApprovalRequired(),
  };
}

test.each([
  ['a member', 'ada', { fullName: 'Ada Lindqvist', isBusiness: false, needsSecondApproval: false }],
  ['a business user', 'vera', { fullName: 'Vera Birch', isBusiness: true, needsSecondApproval: true }],
])('%s is fetched with a signed request', async (_name, username, expected) => {
  const store = createTestStore();
  await signIn(store, username);
  // This user has no names and thus an empty full name, so the expected one can come only from the
  // fetch.
  store.dispatch(userActions.upsert({ id: 'outdated' }));
  const { result } = await renderAppHook(useSignedInUser, store);
  await act(async () => result.current.send());
  // hasData is already true for the outdated user, so waiting for it alone would end too early.
  await waitFor(() => expect(result.current).toMatchObject({ ...expected, error: false, hasData: true }));
  const [request] = await bank.requests('me/');
  expect(request?.headers).toHaveProperty('signature');
  expect(store.getState().session.user).toEqual(store.getState().user.user);
});
