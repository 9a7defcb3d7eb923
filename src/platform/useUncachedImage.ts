/**
 * Gives the address from which to draw a picture that must not stay on the device. Nothing until it can be drawn;
 * `onError` tells that it never will.
 */
export type UseUncachedImage = (uri?: string, onError?: () => void) => string | undefined;

/** Only Android keeps pictures. */
export const useUncachedImage: UseUncachedImage = (uri) => uri;
