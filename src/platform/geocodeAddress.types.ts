export interface Coordinates {
  latitude: number;
  longitude: number;
}

/** Resolves with undefined if the address can't be found. */
export type GeocodeAddress = (address: string) => Promise<Coordinates | undefined>;

/**
 * Requests the location permission, and resolves with the member's position. By default, the result is fast but can be
 * off by a mile. `isExact` can take half a minute.
 */
export type GetCurrentPosition = (wish?: { isExact: boolean }) => Promise<Coordinates | 'refused' | 'unknown'>;
