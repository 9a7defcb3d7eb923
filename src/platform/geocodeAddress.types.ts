export interface Coordinates {
  latitude: number;
  longitude: number;
}

/** Gives where an address lies on the earth, or nothing when nobody knows it. */
export type GeocodeAddress = (address: string) => Promise<Coordinates | undefined>;

/**
 * Gives where the member is. They are asked first whether the application may know. What is known at once may be a mile off;
 * the exact place can take half a minute.
 */
export type GetCurrentPosition = (wish?: { isExact: boolean }) => Promise<Coordinates | 'refused' | 'unknown'>;
