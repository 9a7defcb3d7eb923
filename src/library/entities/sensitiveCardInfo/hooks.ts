import { useCallback, useState } from 'react';
import { useObjectMemo } from '../../memo/useObjectMemo';
import { createRecordReader } from '../../requests/createRecordReader';
import { useStoredRequest } from '../../requests/useStoredRequest';
import { API } from './api';

/** What whoever pays with a card must know. */
export interface SensitiveCardInfo {
  /** The whole number of the card. */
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
 * Only the component that asks knows the answer, and forgets it when it goes. The promise of `send` tells of a failure, and
 * the text tells the member.
 */
export function useSensitiveCardInfo(cardId: string, error?: string) {
  const {
    sendAsync: sendRequest,
    loading,
    data,
    status,
  } = useStoredRequest({ action: API.fetch, onData: readInfo, messaging: { toast: { error } } });
  // The component may have turned to another card meanwhile, which has other numbers.
  const [loadedId, setLoadedId] = useState<string>();
  const send = useCallback(() => sendRequest(cardId, { onData: () => setLoadedId(cardId) }), [sendRequest, cardId]);
  const info: SensitiveCardInfo = status === 'success' && loadedId === cardId ? readInfo(data) : {};
  return useObjectMemo({ send, loading, data: useObjectMemo(info) });
}
