/*
 * Gives components the signed-in user and values derived from it, and fetches the user. A reply
 * passes through readUser into the store, and the other hooks read it from there, so callers of
 * send needn't handle the reply themselves.
 */
import { useSelector } from 'react-redux';
import { useObjectMemo } from '../../memo/useObjectMemo';
import { useStoredRequest } from '../../requests/useStoredRequest';
import { API, type UserReply } from './api';
import { achDualApprovalRequired, dualApprovalRequired, isBusinessUser, selectUser } from './selectors';
import { userActions } from './slice';
import { readUser } from './user';

export const useUser = () => useSelector(selectUser);
export const useIsBusinessUser = () => useSelector(isBusinessUser);
export const useIsDualApprovalRequired = () => useSelector(dualApprovalRequired);
export const useIsACHDualApprovalRequired = () => useSelector(achDualApprovalRequired);

/** Returns an empty string unless both names are known. */
export function useCurrentUserFullName(): string {
  const user = useUser();
  return user?.first_name && user.last_name ? `${user.first_name} ${user.last_name}` : '';
}

export function useFetchUser() {
  const { send, loading, status } = useStoredRequest({
    action: API.fetch,
    store: ({ users }: UserReply) => userActions.upsert(readUser(users[0])),
  });
  // hasData tells whether a user is stored, whoever stored it, so it can be true while loading or
  // after an error.
  return useObjectMemo({ send, loading, error: status === 'error', hasData: useUser() !== null });
}
