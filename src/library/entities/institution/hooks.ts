import { useCallback } from 'react';
import { useSelector } from 'react-redux';
import { useObjectMemo } from '../../memo/useObjectMemo';
import { useReferenceTo } from '../../memo/useReferenceTo';
import { readRecord } from '../../requests/readRecord';
import { useAppDispatch } from '../../requests/useAppDispatch';
import { useRequestWithFeedback } from '../../requests/useRequestWithFeedback';
import { API, type InstitutionMode, type InstitutionReply } from './api';
import type { InstitutionRecord, VAFApp } from './institution';
import { selectInstitution, selectVAFItems } from './selectors';
import { actions } from './slice';

export function useInstitution(): InstitutionRecord | null {
  return useSelector(selectInstitution);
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

/** `send` resolves with the stored record, or with nothing when there is none to store. It never rejects. */
export function useFetchInstitution() {
  const dispatch = useAppDispatch();
  const request = useRequestWithFeedback();
  const latestRequest = useReferenceTo(request);

  const send = useCallback(
    (mode: InstitutionMode = 'private') =>
      new Promise<InstitutionRecord | undefined>((resolve) => {
        if (latestRequest.current.loading) {
          resolve(undefined);
          return;
        }
        latestRequest.current.send({
          action: API.fetch(mode),
          onData: (reply: InstitutionReply) => {
            const institution = readRecord(reply, 'institution');
            dispatch(actions.upsert(institution));
            resolve(institution);
          },
          onFinally: () => resolve(undefined),
        });
      }),
    [dispatch, latestRequest],
  );
  return useObjectMemo({
    send,
    loading: request.loading,
    error: request.status === 'error',
    hasData: useInstitution() !== null,
  });
}
