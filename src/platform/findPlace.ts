import { Location, RequestPermissionsAccuracyOption } from 'expo-location/next';
import type { FindOwnPlace, FindPlace } from './findPlace.types';

/** Nobody who looks for a cash machine waits longer, or has gone far since. */
const PATIENCE = { timeout: 10, maxCachedAge: 60 };

/** The phone's own maps know it. Nothing is asked of the member. */
export const findPlace: FindPlace = async (address) => {
  const [match] = await Location.geocode(address);
  return match?.coordinates;
};

export const findOwnPlace: FindOwnPlace = async () => {
  try {
    const { granted } = await Location.requestForegroundPermissions({
      accuracy: RequestPermissionsAccuracyOption.REDUCED,
    });
    return granted ? ((await Location.getPosition(PATIENCE))?.coordinates ?? 'unknown') : 'refused';
  } catch {
    return 'unknown';
  }
};
