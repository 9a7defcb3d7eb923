import { Location } from 'expo-location/next';
import type { FindPlace } from './findPlace.types';

/** The phone's own maps know it. Nothing is asked of the member. */
export const findPlace: FindPlace = async (address) => {
  const [match] = await Location.geocode(address);
  return match?.coordinates;
};
