/*
 * Fetches signed URLs for views of the credit score provider and reads them back from the store. A
 * reply is reduced to its `url` and stored under its view. Components get the URL from
 * `useSavvyMoneyUrl`, while the fetching hook reports only progress, failure and whether a URL is
 * stored.
 */
import { useCallback } from 'react';
import { useSelector } from 'react-redux';
import { useObjectMemo } from '../../memo/useObjectMemo';
import { createRecordReader } from '../../requests/createRecordReader';
import type { RunProps } from '../../requests/sendOptions';
import { useStoredRequest } from '../../requests/useStoredRequest';
import { API, type SavvyMoneyView } from './api';
import { useSelectSavvyMoneyUrlByView } from './selectors';
import { actions } from './slice';

interface SignedUrl {
  url: string;
}

const readSignedUrl = createRecordReader<SignedUrl>({ url: 'text' });

export function useSavvyMoneyUrl(view: SavvyMoneyView): string | null {
  return useSelector(useSelectSavvyMoneyUrlByView(view));
}

/** Fetches the signed URL of a view. `send` does nothing if `isEnabled` is false. */
export function useFetchSavvyMoneyRedirectUrl(view: SavvyMoneyView, isEnabled: boolean) {
  const {
    send: sendRequest,
    loading,
    status,
  } = useStoredRequest({
    action: API.fetchSavvyRedirectUrl,
    // The reply contains no view, so the view comes from the arguments of the request.
    store: (reply: SignedUrl, [view]) => actions.upsertSavvyMoneyUrl({ view, url: readSignedUrl(reply).url }),
  });
  const send = useCallback(
    (callbacks?: RunProps<SignedUrl>) => {
      if (isEnabled) {
        sendRequest(view, callbacks);
      }
    },
    [isEnabled, sendRequest, view],
  );
  // This reads the store, so `hasData` can be true together with `error` if a later request fails.
  const hasData = useSavvyMoneyUrl(view) !== null;
  return useObjectMemo({ send, loading, error: status === 'error', hasData });
}
