import { formatUtils } from '@/library';
import type { Coordinates } from '@/platform/geocodeAddress.types';

interface OpeningHours {
  open?: string;
  close?: string;
}

/** ATM or branch in one of the networks. */
export interface Location extends Coordinates {
  network: 'COOP' | 'MONEYPASS' | 'ALLPOINT';
  /** Type of the location, and its label in English. */
  type: 'ATM' | 'Deposit Taking ATM' | 'Shared Branch' | 'Branch';
  name: string;
  /** Keyed by the English name of the day in lower case. */
  hours: Partial<Record<string, OpeningHours>>;
  streetAddress: string;
  locality: string;
  region: string;
  postal: string;
}

const EARTH_RADIUS_KM = 6371;
const KM_PER_MILE = 1.60934;

const toRadians = (degrees: number) => (degrees * Math.PI) / 180;

/** Returns the straight-line distance in miles. */
export function getDistance(from: Coordinates, to: Coordinates): number {
  const [start, end] = [toRadians(from.latitude), toRadians(to.latitude)];
  const a =
    Math.sin((end - start) / 2) ** 2 +
    Math.sin(toRadians(to.longitude - from.longitude) / 2) ** 2 * Math.cos(start) * Math.cos(end);
  const km = EARTH_RADIUS_KM * 2 * Math.atan2(Math.sqrt(a), Math.sqrt(1 - a));
  return Math.round((km / KM_PER_MILE) * 100) / 100;
}

/** Returns the same id for an ATM that is listed by several networks. */
export function getId({ latitude, longitude, type }: Location): string {
  return `lat${latitude}lng${longitude}type${type}`;
}

export function isAtm({ type }: Location): boolean {
  return type.endsWith('ATM');
}

/** Fixes the capitals and extra spaces in the networks' addresses. */
export function formatAddressText(text: string): string {
  return formatUtils.titlecase(formatUtils.removeExtraSpaces(text));
}

export const DAYS = ['monday', 'tuesday', 'wednesday', 'thursday', 'friday', 'saturday', 'sunday'];

/** Returns the opening hours on a day. `open` is "closed" on a closed day, and undefined if the hours are unknown. */
export function locationHours({ hours }: Pick<Location, 'hours'>, day: string): OpeningHours {
  const { open, close } = hours[day] ?? {};
  if (open && close) {
    return { open, close };
  }
  return open === 'Closed' && !close ? { open: 'closed' } : {};
}
