import { useEffect, useEffectEvent, useState } from 'react';
import { copyDocument, deleteDocumentCopies } from './documentCopies';
import { randomUuid } from './secureRandom';

/** Puts a document into a file, which stays for as long as the caller is shown, and gives its address once it is there. */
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
      // The same address may be shown again.
      setCopy(undefined);
      copying.finally(() => deleteDocumentCopies(folder));
    };
  }, [url, fileName]);
  return copy?.url === url ? copy?.uri : undefined;
}
