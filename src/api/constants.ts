export const API_VERSION = '0016';
export const SIGNATURE_HASH = 'sha256';

// Maximum age of stored data, in seconds. Older data is fetched again when a screen needs it.
export const LIMITS_TIMEOUT_SECONDS = 60;
export const SCHEDULE_TIMEOUT_SECONDS = 3600;
export const HOLIDAYS_TIMEOUT_SECONDS = 3600;
export const OFFERS_TIMEOUT_SECONDS = 3600;
export const SUPPORT_OVERVIEW_TIMEOUT_SECONDS = 3600;
export const APP_VERSION_TIMEOUT_SECONDS = 86400;
export const BILLSHARK_PROVIDERS_TIMEOUT_SECONDS = 86400;

/** Server status of an application version that can no longer be used. */
export const APP_VERSION_EXPIRED = 'force_upgrade';
/** Server status of an application version that still works but will soon be retired. */
export const APP_VERSION_DEPRECATED = 'deprecated';

export const RENTERS = 'renters';
export const CONDO = 'condo';
export const HOMEOWNERS = 'homeowners';
export const INSURANCE_TYPES = [
  { key: RENTERS, title: 'I rent' },
  { key: CONDO, title: 'I own a condo' },
  { key: HOMEOWNERS, title: 'I own a house' },
] as const;

/**
 * Slices that a sign-out doesn't reset: device settings, data for all members, saved profiles, and the payment journal,
 * which prevents duplicate payments after the next sign-in.
 */
export const reducersPersistedAfterLogout = [
  'introduction',
  'appRating',
  'userProfiles',
  'localSettings',
  'institution',
  'appLoading',
  'appVersion',
  'l10n',
  'endToEndTest',
  'passwordValidators',
  'biometrics',
  'paymentJournal',
] as const;
