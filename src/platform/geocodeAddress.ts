import { Location, LocationProfile } from 'expo-location/next';
import type { GeocodeAddress, GetCurrentPosition } from './geocodeAddress.types';

/** Nobody who looks for a cash machine waits longer, or has gone far since. */
const POSITION_TIMEOUT = { timeout: 10, maxCachedAge: 60 };

/** By default, Android asks no satellite. */
const BY_SATELLITE = { profile: LocationProfile.OTHER_NAVIGATION };

/** The phone's own maps know it. Nothing is asked of the member. */
export const geocodeAddress: GeocodeAddress = async (address) => {
  const [match] = await Location.geocode(address);
  return match?.coordinates;
};

/** Whoever has chosen to tell no more than their part of the town isn't asked for the exact place again. */
async function requestLocationPermission(): Promise<boolean> {
  const { granted } = await Location.getForegroundPermissions();
  return granted || (await Location.requestForegroundPermissions()).granted;
}

export const getCurrentPosition: GetCurrentPosition = async ({ isExact } = { isExact: false }) => {
  try {
    if (!(await requestLocationPermission())) {
      return 'refused';
    }
    const position = await Location.getPosition(isExact ? BY_SATELLITE : POSITION_TIMEOUT);
    return position?.coordinates ?? 'unknown';
  } catch {
    return 'unknown';
  }
};
