/*
 * Asks the browser for the member's position and passes on its answer, a refusal or a failure as
 * the value of one promise.
 */
import type { GeocodeAddress, GetCurrentPosition } from './geocodeAddress.types';

const TIMEOUT_MS = 10_000;

/** Browsers have no geocoder. */
export const geocodeAddress: GeocodeAddress = async () => undefined;

export const getCurrentPosition: GetCurrentPosition = ({ isExact } = { isExact: false }) =>
  new Promise((resolve) => {
    // `isExact` only asks for higher accuracy. The limit stays ten seconds, after which the result
    // is 'unknown'.
    navigator.geolocation.getCurrentPosition(
      ({ coords: { latitude, longitude } }) => resolve({ latitude, longitude }),
      ({ code, PERMISSION_DENIED }) => resolve(code === PERMISSION_DENIED ? 'refused' : 'unknown'),
      { timeout: TIMEOUT_MS, enableHighAccuracy: isExact },
    );
  });
