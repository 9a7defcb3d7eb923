import { useCallback, useState } from 'react';
import { useLastOutcome } from '@/hooks/useLastOutcome';
import { useReferenceTo } from '@/library';
import { FeedEvents } from './FeedEvents';
import { useFeedEvent } from './useFeedEvent';

interface RequestState {
  loading: boolean;
  status: string;
}

/** Sends a card's requests whenever the feed is refreshed, and tells how the card looks meanwhile. */
export function useRefreshCardWithFeed(send: () => void, requests: readonly RequestState[]) {
  // It belongs to the last refresh: one that a member asks for shows the loading rows of a silent one that still runs.
  const [isSilent, setIsSilent] = useState(false);
  const refresh = ({ silent }: { silent: boolean }) => {
    setIsSilent(silent);
    send();
  };
  useFeedEvent(FeedEvents.REFRESH_HIGH_PRIORITY, refresh);
  const latest = useReferenceTo(refresh);

  const outcome = useLastOutcome(requests);
  const isRunning = requests.some(({ loading }) => loading);
  // Until the first answer nobody knows whether there is anything to show, however silently it is asked for.
  const loading = outcome === 'awaited' || (isRunning && !isSilent);
  return {
    loading,
    hasError: outcome === 'failed' && !loading,
    loudRefresh: useCallback(() => latest.current({ silent: false }), [latest]),
  };
}
