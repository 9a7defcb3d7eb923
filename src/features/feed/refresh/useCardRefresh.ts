import { useCallback, useState } from 'react';
import { useReferenceTo } from '@/library';
import { FeedEvents } from './FeedEvents';
import { useFeedEvent } from './useFeedEvent';

interface RequestState {
  loading: boolean;
  status: string;
}

/** Sends a card's requests whenever the feed is refreshed, and tells how the card looks meanwhile. */
export function useCardRefresh(send: () => void, requests: readonly RequestState[]) {
  // It belongs to the last refresh: one that a member asks for shows the loading rows of a silent one that still runs.
  const [isSilent, setIsSilent] = useState(false);
  const refresh = ({ silent }: { silent: boolean }) => {
    setIsSilent(silent);
    send();
  };
  useFeedEvent(FeedEvents.REFRESH_HIGH_PRIORITY, refresh);
  const latest = useReferenceTo(refresh);

  const isRunning = requests.some(({ loading }) => loading);
  // Until the first refresh nobody knows whether there is anything to show.
  const isNew = requests.some(({ status }) => status === 'idle');

  // During an outage each silent attempt would otherwise take the notice away for a moment, and move all below it.
  const isFailure = requests.some(({ status }) => status === 'error');
  const [hasFailed, setHasFailed] = useState(isFailure);
  if (!isRunning && hasFailed !== isFailure) {
    setHasFailed(isFailure);
  }

  const loading = (isRunning || isNew) && !isSilent;
  return {
    loading,
    hasError: hasFailed && !loading,
    loudRefresh: useCallback(() => latest.current({ silent: false }), [latest]),
  };
}
