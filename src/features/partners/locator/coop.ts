import { createRecordReader } from '@/library';
import { buildConfiguration } from '@/platform/buildConfiguration';
import type { Place } from '@/platform/findPlace.types';
import { askNetwork, readDegrees } from './askNetwork';
import { DAYS, type Location } from './Location';

interface CoopPlace extends Place {
  locatorType: string;
  institutionName: string;
  address: string;
  city: string;
  state: string;
  postalCode: string;
}

interface CoopReply {
  response?: { locations?: CoopPlace[] };
}

const readPlace = createRecordReader<CoopPlace>({
  locatorType: 'label',
  latitude: readDegrees,
  longitude: readDegrees,
  institutionName: 'label',
  address: 'label',
  city: 'label',
  state: 'label',
  postalCode: 'label',
});

const readReply = createRecordReader<CoopReply>({
  'response?': createRecordReader<NonNullable<CoopReply['response']>>({ 'locations?': [readPlace] }),
});

/** Each day has two members of its own, such as "mondayOpen" and "mondayClose". */
function readHours(place: object): Location['hours'] {
  const texts = new Map(Object.entries(place).filter(([, value]) => value && typeof value === 'string'));
  const hours = DAYS.map((day) => [day, { open: texts.get(`${day}Open`), close: texts.get(`${day}Close`) }] as const);
  return Object.fromEntries(hours.filter(([, { open, close }]) => open || close));
}

export function parseCoopLocations(reply: unknown): Location[] {
  const places = readReply(reply).response?.locations ?? [];
  return places.map((place) => ({
    network: 'COOP',
    type: place.locatorType === 'A' ? 'ATM' : 'Shared Branch',
    latitude: place.latitude,
    longitude: place.longitude,
    name: place.institutionName,
    hours: readHours(place),
    streetAddress: place.address,
    locality: place.city,
    region: place.state,
    postal: place.postalCode,
  }));
}

export async function getCoop({ latitude, longitude }: Place): Promise<Location[]> {
  const reply = await askNetwork('COOP_LOCATOR_URL', {
    path: `/locator/proximitySearch?latitude=${latitude}&longitude=${longitude}`,
    headers: {
      Accept: 'application/json',
      Version: '1',
      Authorization: buildConfiguration.COOP_LOCATOR_API_KEY ?? '',
      'Content-Type': 'application/json',
    },
  });
  return parseCoopLocations(await reply.json());
}
