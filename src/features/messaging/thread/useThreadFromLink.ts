/*
 * Looks up a thread by id in the store, requests more threads while it is absent, and closes the
 * screen with a toast if the completed request didn't bring it.
 */
import { useEffect, useEffectEvent } from 'react';
import { useSelector } from 'react-redux';
import { useFetchAllThreads } from '@/hooks/messaging/messagingRequests';
import { useCloseThisScreen } from '@/hooks/navigation/useCloseThisScreen';
import { useFetchIfMissing } from '@/hooks/useLastOutcome';
import { useToasts } from '@/hooks/useToasts';
import { useL10n } from '@/l10n';
import type { RootState } from '@/store/reducers';
import { selectors } from '@/store/slices/messaging';

/** Returns the conversation of a deep link. Older conversations are fetched until it is found. */
export function useThreadFromLink(id: string) {
  const thread = useSelector((state: RootState) => selectors.selectThread(state, id));
  const closeThisScreen = useCloseThisScreen();
  const { throwToast } = useToasts();
  const { t } = useL10n();
  const request = useFetchAllThreads();
  const { outcome, reload } = useFetchIfMissing(Boolean(thread), request);
  // Until the request is complete, an absent thread may still arrive, so absence alone isn't an
  // error.
  const isMissing = !thread && request.isComplete;
  // As an effect event, this can use the latest `t` and `throwToast` without making the effect run
  // again and repeat the toast.
  const leave = useEffectEvent(() => {
    const message = t('message-toast-error-missing', 'Support message could not be found or does not exist.');
    throwToast({ kind: 'error', message });
    closeThisScreen();
  });
  useEffect(() => {
    if (isMissing) {
      leave();
    }
  }, [isMissing]);
  return { thread, outcome, reload };
}
