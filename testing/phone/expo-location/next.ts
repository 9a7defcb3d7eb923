/**
 * Simulates a phone that is in Maple River and has granted the location permission. Geocoding
 * needs the exact key 'Maple River, VT'; an address such as 'Maple River' gives an empty list.
 */
const MAPLE_RIVER = { latitude: 44.4759, longitude: -73.2121 };
const TOWNS: Record<string, object> = { 'Maple River, VT': MAPLE_RIVER };

export const LocationProfile = { OTHER_NAVIGATION: 'otherNavigation' };

export const Location = {
  geocode: async (address: string) => (TOWNS[address] ? [{ coordinates: TOWNS[address] }] : []),
  getForegroundPermissions: async () => ({ granted: true }),
  requestForegroundPermissions: async () => ({ granted: true }),
  getPosition: async (_options?: object): Promise<object | null> => ({ coordinates: MAPLE_RIVER }),
};
