/** Gives the address from which to draw a picture that must not stay on the device. Nothing until it can be drawn. */
export type UsePrivatePicture = (uri?: string) => string | undefined;

/** Only Android keeps pictures. */
export const usePrivatePicture: UsePrivatePicture = (uri) => uri;
