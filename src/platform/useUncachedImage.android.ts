import { useTemporaryCopy } from './useTemporaryCopy';
import type { UseUncachedImage } from './useUncachedImage';

/** Returns the URI of a temporary copy for an image from the web. Android would cache the original on disk. */
export const useUncachedImage: UseUncachedImage = (uri = '', onError) => {
  const isOnWeb = /^https?:/.test(uri);
  const copyUri = useTemporaryCopy(isOnWeb ? uri : undefined, 'picture', onError);
  return isOnWeb ? copyUri : uri;
};
