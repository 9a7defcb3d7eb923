const TOWNS: Record<string, object> = { 'Maple River, VT': { latitude: 44.4759, longitude: -73.2121 } };

export const Location = {
  geocode: async (address: string) => (TOWNS[address] ? [{ coordinates: TOWNS[address] }] : []),
};
