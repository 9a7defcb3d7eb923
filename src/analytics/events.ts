import { analytics } from '@/platform/analytics';

const MAX_NAME_LENGTH = 40;

/** Converts a name to the format that the analytics service requires for events. */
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
 * Reports an action of the member. The name starts with a verb, such as "tap_rdc_retake_img". The description can
 * contain details, but never amounts, names of people, numbers or tokens.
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

/** Returns the name of a service in analytics events. `service` is its screen name or title. */
export function getDescription(service?: string): string | undefined {
  return SERVICES.get(service?.toLowerCase() ?? '');
}
