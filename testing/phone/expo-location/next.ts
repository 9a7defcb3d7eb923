const MAPLE_RIVER = { latitude: 44.4759, longitude: -73.2121 };
const TOWNS: Record<string, object> = { 'Maple River, VT': MAPLE_RIVER };

export const RequestPermissionsAccuracyOption = { REDUCED: 'reduced' };

export const Location = {
  geocode: async (address: string) => (TOWNS[address] ? [{ coordinates: TOWNS[address] }] : []),
  requestForegroundPermissions: async () => ({ granted: true }),
  getPosition: async () => ({ coordinates: MAPLE_RIVER }),
};
