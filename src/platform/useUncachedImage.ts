/**
 * Returns the URI for displaying an image that must not stay on the device. Undefined while loading and after an error.
 */
export type UseUncachedImage = (uri?: string, onError?: () => void) => string | undefined;

/** Only Android caches images on disk, so other platforms use the original URI. */
export const useUncachedImage: UseUncachedImage = (uri) => uri;
