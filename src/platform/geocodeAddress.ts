import { Location, LocationProfile } from 'expo-location/next';
import type { GeocodeAddress, GetCurrentPosition } from './geocodeAddress.types';

/** In seconds. A position that is up to a minute old is accurate enough for finding a cash machine. */
const APPROXIMATE_POSITION_OPTIONS = { timeout: 10, maxCachedAge: 60 };

/** Without this profile, Android doesn't use GPS. */
const BY_SATELLITE = { profile: LocationProfile.OTHER_NAVIGATION };

/** Uses the system's geocoder, which requires no permission. */
export const geocodeAddress: GeocodeAddress = async (address) => {
  const [match] = await Location.geocode(address);
  return match?.coordinates;
};

/** Doesn't request the precise location again from a member who has only allowed the approximate one. */
async function requestLocationPermission(): Promise<boolean> {
  const { granted } = await Location.getForegroundPermissions();
  return granted || (await Location.requestForegroundPermissions()).granted;
}

export const getCurrentPosition: GetCurrentPosition = async ({ isExact } = { isExact: false }) => {
  try {
    if (!(await requestLocationPermission())) {
      return 'refused';
    }
    const position = await Location.getPosition(isExact ? BY_SATELLITE : APPROXIMATE_POSITION_OPTIONS);
    return position?.coordinates ?? 'unknown';
  } catch {
    return 'unknown';
  }
};
