import { createRecordReader } from '@/library';
import { buildConfiguration } from '@/platform/buildConfiguration';
import type { Coordinates } from '@/platform/geocodeAddress.types';
import type { Location } from './Location';
import { parseDegrees, sendAtmNetworkRequest } from './sendAtmNetworkRequest';

interface MoneypassAddress {
  street: string;
  city: string;
  state: string;
  postalCode: string;
}

interface MoneypassMachine {
  isDepositAvailable?: boolean;
  coordinates: Coordinates;
  name: string;
  address?: MoneypassAddress;
}

interface MoneypassReply {
  results?: { atmLocation: MoneypassMachine }[];
}

const readMachine = createRecordReader<MoneypassMachine>({
  'isDepositAvailable?': 'flag',
  coordinates: createRecordReader<Coordinates>({ latitude: parseDegrees, longitude: parseDegrees }),
  name: 'label',
  'address?': createRecordReader<MoneypassAddress>({
    street: 'label',
    city: 'label',
    state: 'label',
    postalCode: 'label',
  }),
});

const readReply = createRecordReader<MoneypassReply>({
  'results?': [createRecordReader<{ atmLocation: MoneypassMachine }>({ atmLocation: readMachine })],
});

export function parseMoneypassLocations(reply: unknown): Location[] {
  const machines = readReply(reply).results ?? [];
  return machines.map(({ atmLocation: { isDepositAvailable, coordinates, name, address } }) => ({
    network: 'MONEYPASS',
    type: isDepositAvailable ? 'Deposit Taking ATM' : 'ATM',
    latitude: coordinates.latitude,
    longitude: coordinates.longitude,
    name,
    hours: {},
    streetAddress: address?.street ?? '',
    locality: address?.city ?? '',
    region: address?.state ?? '',
    postal: address?.postalCode ?? '',
  }));
}

const RADIUS = 100;
const COUNT = 50;

export async function getMoneypass({ latitude, longitude }: Coordinates): Promise<Location[]> {
  const query = [
    'format=json',
    `key=${encodeURIComponent(buildConfiguration.MONEYPASS_ATM_API_KEY ?? '')}`,
    `spatialFilter=nearby(${latitude}%2C${longitude}%2C${RADIUS})`,
    'start=0',
    `count=${COUNT}`,
  ];
  const reply = await sendAtmNetworkRequest('MONEYPASS_ATM_URL', {
    path: `/Service.svc/locations/atm?${query.join('&')}`,
    headers: { Accept: 'application/json', 'Content-Type': 'application/json' },
  });
  return parseMoneypassLocations(await reply.json());
}
