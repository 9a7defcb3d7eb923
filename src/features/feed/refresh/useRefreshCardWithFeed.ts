import { useCallback, useState } from 'react';
import { useLastOutcome } from '@/hooks/useLastOutcome';
import { useReferenceTo } from '@/library';
import { FeedEvents } from './FeedEvents';
import { useFeedEvent } from './useFeedEvent';

interface RequestState {
  loading: boolean;
  status: string;
}

/** Sends a card's requests at every feed refresh, and returns the card's loading and error states. */
export function useRefreshCardWithFeed(send: () => void, requests: readonly RequestState[]) {
  // Becomes false if the member refreshes during a silent request, so that the card shows its loading state.
  const [isSilent, setIsSilent] = useState(false);
  const refresh = ({ silent }: { silent: boolean }) => {
    setIsSilent(silent);
    send();
  };
  useFeedEvent(FeedEvents.REFRESH_HIGH_PRIORITY, refresh);
  const latest = useReferenceTo(refresh);

  const outcome = useLastOutcome(requests);
  const isRunning = requests.some(({ loading }) => loading);
  // Before the first response, even a silent refresh shows the loading state.
  const loading = outcome === 'awaited' || (isRunning && !isSilent);
  return {
    loading,
    hasError: outcome === 'failed' && !loading,
    loudRefresh: useCallback(() => latest.current({ silent: false }), [latest]),
  };
}
