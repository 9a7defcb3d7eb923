import { useCallback, useEffect, useState } from 'react';
import { useObjectMemo } from '../../memo/useObjectMemo';
import { useStoredRequest } from '../../requests/useStoredRequest';
import { API, createPromotionVisitToken, type Visit } from './api';
import { type MarketingDestination, type MarketingTarget, readDestination, readTarget } from './records';

/**
 * Returns a function that loads the link target of a promotion. While a call is in flight, further calls resolve to an
 * empty object.
 */
function useFetchPromotionDestination(slotId: string, visit: Visit) {
  const { sendAsync } = useStoredRequest({ action: API.getMarketingDestination });
  return useCallback(async (): Promise<MarketingDestination> => {
    const reply = await sendAsync(slotId, visit);
    return reply === undefined ? {} : readDestination(reply);
  }, [sendAsync, slotId, visit]);
}

const NOTHING = { config: null, linkUrl: null, getResolvedLinkUrl: null };

/** Returns null values until the promotion has loaded. Development builds return `sample` if it is defined. */
export function useMarketingTarget(slotId: string, sample?: MarketingTarget) {
  const [visit] = useState(createPromotionVisitToken);
  const resolve = useFetchPromotionDestination(slotId, visit);
  const { send, loading, data } = useStoredRequest({
    action: API.getMarketingTarget,
    onData: readTarget,
    whileBusy: 'keepNewest',
  });
  useEffect(() => send(slotId, visit), [send, slotId, visit]);

  const getResolvedLinkUrl = useCallback(async () => (await resolve()).destination, [resolve]);
  const shownSample = __DEV__ ? sample : undefined;
  const config = shownSample ?? readTarget(data);
  const isFilled = shownSample !== undefined || (!loading && Object.keys(config).length > 0);
  return useObjectMemo({
    loading: loading && !shownSample,
    ...(isFilled ? { config, linkUrl: API.getMarketingLink(slotId, visit), getResolvedLinkUrl } : NOTHING),
  });
}

/** Returns the URLs of an image promotion. Development builds use a placeholder image if `size` is set. */
export function useMarketingImage(slotId: string, size?: { width: number; height: number }) {
  const [visit] = useState(createPromotionVisitToken);
  const resolve = useFetchPromotionDestination(slotId, visit);
  return {
    linkUrl: API.getMarketingLink(slotId, visit),
    imageUrl:
      __DEV__ && size ? `https://picsum.photos/${size.width}/${size.height}` : API.getMarketingImage(slotId, visit),
    segmintIframeUrl: API.getSegmintIframeUrl(),
    getResolvedDestinationDetails: async () => {
      const { destination, link_enum: linkEnum } = await resolve();
      return { destination, linkEnum };
    },
  };
}
