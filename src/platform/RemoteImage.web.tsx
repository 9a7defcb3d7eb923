/*
 * Fetches the picture with its headers, and shows the result through a temporary object URL.
 * Nothing is rendered until the first download has finished. A failed request and a picture that
 * can't be displayed both end in `onError`.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { Image } from 'react-native';
import { renameHeadersForBrowser } from './http.web';
import type { RemoteImageProps } from './RemoteImage.types';

/** Downloads the image with `fetch`, because an `<img>` element can't send request headers. */
export function RemoteImage({ uri, headers, onLoad, onError, ...props }: RemoteImageProps) {
  const [localUri, setLocalUri] = useState<string>();
  const load = useEffectEvent(async (signal: AbortSignal) => {
    const reply = await fetch(uri, { headers: renameHeadersForBrowser(headers), signal });
    // `fetch` also resolves for statuses such as 404, so these must be turned into errors here.
    if (!reply.ok) {
      throw new Error(`The image request returned the status ${reply.status}.`);
    }
    return URL.createObjectURL(await reply.blob());
  });
  const fail = useEffectEvent(() => onError?.());
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new URL reloads the image
  useEffect(() => {
    const abort = new AbortController();
    const loading = load(abort.signal);
    // An aborted download rejects too, but it isn't reported as an error.
    loading.then(setLocalUri).catch(() => abort.signal.aborted || fail());
    return () => {
      abort.abort();
      // Object URLs keep their data in memory until they are revoked. After an abort there is
      // none, and the rejection is ignored.
      loading.then(URL.revokeObjectURL).catch(() => {});
    };
  }, [uri]);
  return localUri ? (
    <Image source={{ uri: localUri }} onLoad={() => onLoad?.()} onError={() => onError?.()} {...props} />
  ) : null;
}
