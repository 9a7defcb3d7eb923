import { useEffect, useEffectEvent, useState } from 'react';
import { copyDocument, deleteDocumentCopies } from './documentCopies';
import { randomUuid } from './secureRandom';

/** Saves a document as a temporary file until unmount. Returns its URI, or undefined until the file exists. */
export function useTemporaryCopy(url: string | undefined, fileName: string, onError?: () => void): string | undefined {
  const [copy, setCopy] = useState<{ url: string; uri: string }>();
  const fail = useEffectEvent(() => onError?.());
  useEffect(() => {
    if (!url) {
      return;
    }
    const folder = randomUuid();
    let isGone = false;
    const copying = copyDocument(url, folder, fileName).then(
      ({ uri }) => !isGone && setCopy({ url, uri }),
      () => !isGone && fail(),
    );
    return () => {
      isGone = true;
      // Otherwise the hook would return the deleted copy if the same URL is used again.
      setCopy(undefined);
      copying.finally(() => deleteDocumentCopies(folder));
    };
  }, [url, fileName]);
  return copy?.url === url ? copy?.uri : undefined;
}
