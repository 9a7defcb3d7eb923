export interface Place {
  latitude: number;
  longitude: number;
}

/** Gives where an address lies on the earth, or nothing when nobody knows it. */
export type FindPlace = (address: string) => Promise<Place | undefined>;

/** Gives where the member is. They are asked first whether the application may know. */
export type FindOwnPlace = () => Promise<Place | 'refused' | 'unknown'>;
