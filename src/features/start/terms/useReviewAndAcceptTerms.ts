import { useCallback, useRef } from 'react';
import { useL10n } from '@/l10n';
import { type SendOptions, useObjectMemo, useRequestWithFeedback } from '@/library';
import { actions as sessionActions } from '@/store/slices/session';
import { useStoreDispatch } from '@/store/useStoreDispatch';
import { API } from './api';

/** Sends the member's acceptance of the terms. After a success, the navigator replaces the terms screen. */
export function useReviewAndAcceptTerms() {
  const { t } = useL10n();
  const dispatch = useStoreDispatch();
  const { send: sendRequest, loading } = useRequestWithFeedback();
  // A ref, because a second press can happen before the next render.
  const isSending = useRef(false);

  const send = useCallback(
    (options?: Partial<SendOptions>) => {
      if (isSending.current) {
        return;
      }
      isSending.current = true;
      const error = t('terms-of-service-network-error', 'A network error has occurred, please try again later.');
      sendRequest({
        action: API.acceptTerms(),
        messaging: { toast: { error } },
        onSuccess: () => {
          dispatch(sessionActions.patchUser({ has_accepted_latest_terms: true }));
        },
        ...options,
        onFinally: () => {
          isSending.current = false;
          options?.onFinally?.();
        },
      });
    },
    [t, dispatch, sendRequest],
  );
  return useObjectMemo({ loading, send });
}
