import { useEffect, useEffectEvent } from 'react';
import { useSelector } from 'react-redux';
import { useFetchNewestThreads } from '@/hooks/messaging/messagingRequests';
import { useNavigate } from '@/hooks/navigation/useNavigate';
import { useFetchUnlessKnown } from '@/hooks/useOutcome';
import { useToasts } from '@/hooks/useToasts';
import type { RootState } from '@/store/reducers';
import { selectors } from '@/store/slices/messaging';

/** The conversation that a link names. It may be newer than what the phone knows, so the bank is asked for it first. */
export function useLinkedThread(id: string) {
  const thread = useSelector((state: RootState) => selectors.selectThread(state, id));
  const { goBack } = useNavigate();
  const { throwToast } = useToasts();
  const { outcome, reload } = useFetchUnlessKnown(Boolean(thread), useFetchNewestThreads());
  const isMissing = !thread && outcome === 'answered';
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
