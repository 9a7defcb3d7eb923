/*
 * Requests the ATMs and shared branches of the COOP network near a position and converts the JSON
 * response to `Location` records. The reader checks the declared fields first, and the opening
 * hours are then collected from further properties of the same object.
 */
import { createRecordReader } from '@/library';
import { buildConfiguration } from '@/platform/buildConfiguration';
import type { Coordinates } from '@/platform/geocodeAddress.types';
import { DAYS, type Location } from './Location';
import { parseDegrees, sendAtmNetworkRequest } from './sendAtmNetworkRequest';

/**
 * The properties with opening hours aren't declared here. `parseOpeningHours` finds them by name,
 * so they must survive `readPlace`.
 */
interface CoopPlace extends Coordinates {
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
  latitude: parseDegrees,
  longitude: parseDegrees,
  institutionName: 'label',
  address: 'label',
  city: 'label',
  state: 'label',
  postalCode: 'label',
});

/**
 * Both levels are optional, and a response without them counts as an empty list.
 */
const readReply = createRecordReader<CoopReply>({
  'response?': createRecordReader<NonNullable<CoopReply['response']>>({ 'locations?': [readPlace] }),
});

/** Reads the two properties of each day, such as "mondayOpen" and "mondayClose". */
function parseOpeningHours(place: object): Location['hours'] {
  // Drops empty and non-text values, so a day without any usable text is missing from the result.
  // A day with only one text is kept, since "Closed" can stand in `mondayOpen` alone.
  const texts = new Map(Object.entries(place).filter(([, value]) => value && typeof value === 'string'));
  const hours = DAYS.map((day) => [day, { open: texts.get(`${day}Open`), close: texts.get(`${day}Close`) }] as const);
  return Object.fromEntries(hours.filter(([, { open, close }]) => open || close));
}

/**
 * Only the locator type "A" becomes an ATM. Any other value is treated as a shared branch.
 */
export function parseCoopLocations(reply: unknown): Location[] {
  const places = readReply(reply).response?.locations ?? [];
  return places.map((place) => ({
    network: 'COOP',
    type: place.locatorType === 'A' ? 'ATM' : 'Shared Branch',
    latitude: place.latitude,
    longitude: place.longitude,
    name: place.institutionName,
    hours: parseOpeningHours(place),
    streetAddress: place.address,
    locality: place.city,
    region: place.state,
    postal: place.postalCode,
  }));
}

export async function getCoop({ latitude, longitude }: Coordinates): Promise<Location[]> {
  const reply = await sendAtmNetworkRequest('COOP_LOCATOR_URL', {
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
