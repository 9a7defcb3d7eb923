import { useCallback } from 'react';
import { useSelector } from 'react-redux';
import { useObjectMemo } from '../../memo/useObjectMemo';
import { useAppDispatch } from '../../requests/useAppDispatch';
import { useRequestWithFeedback } from '../../requests/useRequestWithFeedback';
import { API, type InstitutionMode, type InstitutionReply } from './api';
import { type InstitutionRecord, readInstitution, type VAFApp } from './institution';
import { selectInstitution, selectInstitutionFetchOutcome, selectVAFItems } from './selectors';
import { actions } from './slice';

export function useInstitution(): InstitutionRecord | null {
  return useSelector(selectInstitution);
}

/** Returns the outcome of the latest request, regardless of which component sent it. */
export function useInstitutionFetchOutcome() {
  return useSelector(selectInstitutionFetchOutcome);
}

export function useVAFItems(): Record<string, { app: VAFApp }> {
  return useSelector(selectVAFItems);
}

export function useInstitutionHelpers() {
  const dispatch = useAppDispatch();
  const updateAuthenticatingInstitutionApp = useCallback(
    (app: VAFApp | null) => {
      dispatch(actions.updateAuthenticatingInstitutionApp(app));
    },
    [dispatch],
  );
  return useObjectMemo({ updateAuthenticatingInstitutionApp });
}

/** `send` never rejects. It resolves with the stored record, or with undefined if the request failed. */
export function useFetchInstitution() {
  const dispatch = useAppDispatch();
  // The request after sign-in must not be dropped while the one for the public record is in flight.
  const { send: sendRequest, loading, status } = useRequestWithFeedback({ whileBusy: 'keepNewest' });

  const send = useCallback(
    (mode: InstitutionMode = 'private') =>
      new Promise<InstitutionRecord | undefined>((resolve) => {
        dispatch(actions.request());
        sendRequest({
          action: API.fetch(mode),
          onData: (reply: InstitutionReply) => {
            const institution = readInstitution(reply.institution);
            dispatch(actions.upsert(institution));
            resolve(institution);
          },
          onError: () => dispatch(actions.fail()),
          onFinally: () => resolve(undefined),
        });
      }),
    [dispatch, sendRequest],
  );
  return useObjectMemo({ send, loading, error: status === 'error', hasData: useInstitution() !== null });
}
