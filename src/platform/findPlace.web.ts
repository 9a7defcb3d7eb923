import type { FindPlace } from './findPlace.types';

/** Browsers know no places. */
export const findPlace: FindPlace = async () => undefined;
