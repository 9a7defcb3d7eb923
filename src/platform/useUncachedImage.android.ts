import { useTemporaryCopy } from './useTemporaryCopy';
import type { UseUncachedImage } from './useUncachedImage';

/** Android keeps every picture that it has drawn from the web on its disk. This one is drawn from a copy, which goes. */
export const useUncachedImage: UseUncachedImage = (uri = '', onError) => {
  const isOnWeb = /^https?:/.test(uri);
  const copyUri = useTemporaryCopy(isOnWeb ? uri : undefined, 'picture', onError);
  return isOnWeb ? copyUri : uri;
};
