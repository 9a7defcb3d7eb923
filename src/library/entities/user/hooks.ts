import { useCallback } from 'react';
import { useSelector } from 'react-redux';
import { useObjectMemo } from '../../memo/useObjectMemo';
import { useAppDispatch } from '../../requests/useAppDispatch';
import { useRequestWithFeedback } from '../../requests/useRequestWithFeedback';
import { API, type UserReply } from './api';
import { achDualApprovalRequired, dualApprovalRequired, isBusinessUser, selectUser } from './selectors';
import { userActions } from './slice';
import { readUser } from './user';

export const useUser = () => useSelector(selectUser);
export const useIsBusinessUser = () => useSelector(isBusinessUser);
export const useIsDualApprovalRequired = () => useSelector(dualApprovalRequired);
export const useIsACHDualApprovalRequired = () => useSelector(achDualApprovalRequired);

/** Empty unless both names are known. */
export function useCurrentUserFullName(): string {
  const user = useUser();
  return user?.first_name && user.last_name ? `${user.first_name} ${user.last_name}` : '';
}

export function useFetchUser() {
  const dispatch = useAppDispatch();
  const { send: sendRequest, loading, status } = useRequestWithFeedback();

  const send = useCallback(() => {
    sendRequest({
      action: API.fetch(),
      onData: ({ users }: UserReply) => {
        dispatch(userActions.upsert(readUser(users[0])));
      },
    });
  }, [dispatch, sendRequest]);
  return useObjectMemo({ send, loading, error: status === 'error', hasData: useUser() !== null });
}
