/*
 * Requests the signed URL, has a record reader check the reply and hands the URL to the caller as
 * `link`. Callers thus don't depend on the field name of the server.
 */
import { useCallback } from 'react';
import { useObjectMemo } from '../../memo/useObjectMemo';
import { createRecordReader } from '../../requests/createRecordReader';
import type { RunProps } from '../../requests/sendOptions';
import { useStoredRequest } from '../../requests/useStoredRequest';
import { API } from './api';

interface SignedUrl {
  url: string;
}

/**
 * Leaves out `onData`, which the hook sets itself, and redefines `onSuccess` to receive `link`
 * instead of `url`.
 */
interface LinkCallbacks extends Omit<RunProps, 'onData' | 'onSuccess'> {
  onSuccess?(reply: { link: string }): void;
}

const readSignedUrl = createRecordReader<SignedUrl>({ url: 'text' });

/** Loads the URL of the page where a signed-in member can open another account. */
export function useFetchDacopLink() {
  const { send, loading } = useStoredRequest<[], SignedUrl>({ action: API.fetchLink, onData: readSignedUrl });
  const fetchDacopLink = useCallback(
    ({ onSuccess, ...callbacks }: LinkCallbacks) => {
      send({ ...callbacks, onSuccess: ({ url }) => onSuccess?.({ link: url }) });
    },
    [send],
  );
  return useObjectMemo({ fetchDacopLink, loading });
}
