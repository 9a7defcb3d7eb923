import type { UsePrivatePicture } from './usePrivatePicture';
import { useShownCopy } from './useShownCopy';

/** Android keeps every picture that it has drawn from the web on its disk. This one is drawn from a copy, which goes. */
export const usePrivatePicture: UsePrivatePicture = (uri = '', onError) => {
  const isOnWeb = /^https?:/.test(uri);
  const copyUri = useShownCopy(isOnWeb ? uri : undefined, 'picture', onError);
  return isOnWeb ? copyUri : uri;
};
