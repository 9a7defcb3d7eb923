import { useCallback } from 'react';
import { useSelector } from 'react-redux';
import { useObjectMemo } from '../../memo/useObjectMemo';
import { createRecordReader } from '../../requests/createRecordReader';
import type { RunProps } from '../../requests/sendOptions';
import { useAppDispatch } from '../../requests/useAppDispatch';
import { useRequestWithFeedback } from '../../requests/useRequestWithFeedback';
import { API, type SavvyMoneyView } from './api';
import { useSelectSavvyMoneyUrlByView } from './selectors';
import { actions } from './slice';

interface SignedUrl {
  url: string;
}

const readSignedUrl = createRecordReader<SignedUrl>({ url: 'text' });

/** The stored address of a view, or null. */
export function useSavvyMoneyUrl(view: SavvyMoneyView): string | null {
  return useSelector(useSelectSavvyMoneyUrlByView(view));
}

/** Asks for the address of a view, if that is enabled, and stores it. A caller's own `onData` takes the place of storing. */
export function useFetchSavvyMoneyRedirectUrl(view: SavvyMoneyView, isEnabled: boolean) {
  const dispatch = useAppDispatch();
  const { send: sendRequest, loading, status } = useRequestWithFeedback();
  const send = useCallback(
    (callbacks: RunProps<SignedUrl> = {}) => {
      if (isEnabled) {
        const { onData = ({ url }: SignedUrl) => dispatch(actions.upsertSavvyMoneyUrl({ view, url })) } = callbacks;
        sendRequest({
          ...callbacks,
          action: API.fetchSavvyRedirectUrl(view),
          onData: (reply: SignedUrl) => onData(readSignedUrl(reply)),
        });
      }
    },
    [dispatch, isEnabled, sendRequest, view],
  );
  const hasData = useSavvyMoneyUrl(view) !== null;
  return useObjectMemo({ send, loading, error: status === 'error', hasData });
}
