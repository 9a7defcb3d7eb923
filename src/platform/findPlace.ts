import { Location, LocationProfile } from 'expo-location/next';
import type { FindOwnPlace, FindPlace } from './findPlace.types';

/** Nobody who looks for a cash machine waits longer, or has gone far since. */
const PATIENCE = { timeout: 10, maxCachedAge: 60 };

/** By default, Android asks no satellite. */
const BY_SATELLITE = { profile: LocationProfile.OTHER_NAVIGATION };

/** The phone's own maps know it. Nothing is asked of the member. */
export const findPlace: FindPlace = async (address) => {
  const [match] = await Location.geocode(address);
  return match?.coordinates;
};

/** Whoever has chosen to tell no more than their part of the town isn't asked for the exact place again. */
async function mayKnowPlace(): Promise<boolean> {
  const { granted } = await Location.getForegroundPermissions();
  return granted || (await Location.requestForegroundPermissions()).granted;
}

export const findOwnPlace: FindOwnPlace = async ({ isExact } = { isExact: false }) => {
  try {
    if (!(await mayKnowPlace())) {
      return 'refused';
    }
    const position = await Location.getPosition(isExact ? BY_SATELLITE : PATIENCE);
    return position?.coordinates ?? 'unknown';
  } catch {
    return 'unknown';
  }
};
