import { useEffect, useEffectEvent } from 'react';
import { useSelector } from 'react-redux';
import { useFetchAllThreads } from '@/hooks/messaging/messagingRequests';
import { useNavigate } from '@/hooks/navigation/useNavigate';
import { useFetchUnlessKnown } from '@/hooks/useOutcome';
import { useToasts } from '@/hooks/useToasts';
import type { RootState } from '@/store/reducers';
import { selectors } from '@/store/slices/messaging';

/** The conversation that a link names. The phone may not know it yet, so the bank is asked for ever older ones first. */
export function useLinkedThread(id: string) {
  const thread = useSelector((state: RootState) => selectors.selectThread(state, id));
  const { goBack } = useNavigate();
  const { throwToast } = useToasts();
  const request = useFetchAllThreads();
  const { outcome, reload } = useFetchUnlessKnown(Boolean(thread), request);
  const isMissing = !thread && request.isComplete;
  const leave = useEffectEvent(() => {
    throwToast({ kind: 'error', message: 'Support message could not be found or does not exist.' });
    goBack();
  });
  useEffect(() => {
    if (isMissing) {
      leave();
    }
  }, [isMissing]);
  return { thread, outcome, reload };
}
