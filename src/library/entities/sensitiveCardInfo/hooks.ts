import { useCallback, useState } from 'react';
import { useObjectMemo } from '../../memo/useObjectMemo';
import { createRecordReader } from '../../requests/createRecordReader';
import { useStoredRequest } from '../../requests/useStoredRequest';
import { API } from './api';

export interface SensitiveCardInfo {
  /** Full card number. */
  pan?: string;
  cvv?: string;
  expiration_date?: string;
}

const readInfo = createRecordReader<SensitiveCardInfo>({
  'pan?': 'text',
  'cvv?': 'text',
  'expiration_date?': 'text',
});

/**
 * Keeps the card details in local state only, so that they are discarded on unmount. If the request fails, `send`
 * rejects and a toast shows the `error` text.
 */
export function useSensitiveCardInfo(cardId: string, error?: string) {
  const {
    sendAsync: sendRequest,
    loading,
    data,
    status,
  } = useStoredRequest({ action: API.fetch, onData: readInfo, messaging: { toast: { error } } });
  // The component may show another card by now, so the details are only returned for their own card.
  const [loadedId, setLoadedId] = useState<string>();
  const send = useCallback(() => sendRequest(cardId, { onData: () => setLoadedId(cardId) }), [sendRequest, cardId]);
  const info: SensitiveCardInfo = status === 'success' && loadedId === cardId ? readInfo(data) : {};
  return useObjectMemo({ send, loading, data: useObjectMemo(info) });
}
