import { analytics } from '@/platform/analytics';

const MAX_NAME_LENGTH = 40;

/** The form in which the analytics service takes the names of events. */
export function formatEventName(name: string): string {
  return name
    .toLowerCase()
    .replace(/[ -]/g, '_')
    .replace(/&/g, 'and')
    .replace(/[^a-z0-9_]/g, '')
    .replace(/_+/g, '_')
    .slice(0, MAX_NAME_LENGTH);
}

/**
 * Tells what the member did: "tap_" and what was tapped, or a verb and its object. Details belong in the description,
 * but never an amount, a person's name, a number or a token.
 */
export function logFirebaseEvent(name: string, description?: string): void {
  analytics.logEvent(formatEventName(name), description === undefined ? {} : { description });
}

const SERVICES = new Map([
  ['trends', 'Trends'],
  ['billshark', 'Billshark'],
  ['referamember', 'Refer A Member'],
  ['insurance', 'Insurance'],
  ['dao', 'Digital Account Opening'],
  ['open an account', 'Digital Account Opening'],
  ['manage beneficiaries', 'Manage Beneficiaries'],
]);

/** What a service is called in events, told by the name of its screen or by its title. */
export function getDescription(service?: string): string | undefined {
  return SERVICES.get(service?.toLowerCase() ?? '');
}
