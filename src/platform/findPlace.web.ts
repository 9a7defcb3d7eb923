/*
 * Gets the member's position from the browser's geolocation API and turns both its success and its
 * error callback into a resolved value.
 */
import type { FindOwnPlace, FindPlace } from './findPlace.types';

const TIMEOUT_MS = 10_000;

/** Browsers know no places. */
export const findPlace: FindPlace = async () => undefined;

export const findOwnPlace: FindOwnPlace = ({ isExact } = { isExact: false }) =>
  new Promise((resolve) => {
    // A timeout gives 'unknown', just like an unavailable position; only a denied permission gives
    // 'refused'.
    navigator.geolocation.getCurrentPosition(
      ({ coords: { latitude, longitude } }) => resolve({ latitude, longitude }),
      ({ code, PERMISSION_DENIED }) => resolve(code === PERMISSION_DENIED ? 'refused' : 'unknown'),
      { timeout: TIMEOUT_MS, enableHighAccuracy: isExact },
    );
  });
