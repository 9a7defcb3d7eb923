import { formatUtils } from '@/library';
import type { Coordinates } from '@/platform/geocodeAddress.types';

interface OpeningHours {
  open?: string;
  close?: string;
}

/** A cash machine or a branch of one of the networks. */
export interface Location extends Coordinates {
  network: 'COOP' | 'MONEYPASS' | 'ALLPOINT';
  /** Members read it as it stands, or its translation. */
  type: 'ATM' | 'Deposit Taking ATM' | 'Shared Branch' | 'Branch';
  name: string;
  /** By the lower-case English name of the day. */
  hours: Partial<Record<string, OpeningHours>>;
  streetAddress: string;
  locality: string;
  region: string;
  postal: string;
}

const EARTH_RADIUS_KM = 6371;
const KM_PER_MILE = 1.60934;

const toRadians = (degrees: number) => (degrees * Math.PI) / 180;

/** In miles, as the crow flies. */
export function getDistance(from: Coordinates, to: Coordinates): number {
  const [start, end] = [toRadians(from.latitude), toRadians(to.latitude)];
  const a =
    Math.sin((end - start) / 2) ** 2 +
    Math.sin(toRadians(to.longitude - from.longitude) / 2) ** 2 * Math.cos(start) * Math.cos(end);
  const km = EARTH_RADIUS_KM * 2 * Math.atan2(Math.sqrt(a), Math.sqrt(1 - a));
  return Math.round((km / KM_PER_MILE) * 100) / 100;
}

/** A machine that belongs to several networks has the same in each. */
export function getId({ latitude, longitude, type }: Location): string {
  return `lat${latitude}lng${longitude}type${type}`;
}

export function isAtm({ type }: Location): boolean {
  return type.endsWith('ATM');
}

/** Networks write streets and towns in capitals, and with gaps. */
export function formatAddressText(text: string): string {
  return formatUtils.titlecase(formatUtils.removeExtraSpaces(text));
}

export const DAYS = ['monday', 'tuesday', 'wednesday', 'thursday', 'friday', 'saturday', 'sunday'];

/** When a place opens and closes on a day, as far as its network has told both. */
export function locationHours({ hours }: Pick<Location, 'hours'>, day: string): OpeningHours {
  const { open, close } = hours[day] ?? {};
  if (open && close) {
    return { open, close };
  }
  return open === 'Closed' && !close ? { open: 'closed' } : {};
}
