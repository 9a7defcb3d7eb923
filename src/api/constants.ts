export const API_VERSION = '0016';
export const SIGNATURE_HASH = 'sha256';

// How old stored data may be, in seconds, before the fetch-if-needed thunks ask again.
export const LIMITS_TIMEOUT_SECONDS = 60;
export const SCHEDULE_TIMEOUT_SECONDS = 3600;
export const HOLIDAYS_TIMEOUT_SECONDS = 3600;
export const OFFERS_TIMEOUT_SECONDS = 3600;
export const SUPPORT_OVERVIEW_TIMEOUT_SECONDS = 3600;
export const APP_VERSION_TIMEOUT_SECONDS = 86400;
export const BILLSHARK_PROVIDERS_TIMEOUT_SECONDS = 86400;

/** The server's verdict on a build that may no longer be used. */
export const APP_VERSION_EXPIRED = 'force_upgrade';
/** The server's verdict on a build that still works but will be retired soon. */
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
 * What a sign-out leaves in the store: the device's memory of its users, what is the same for everybody, and the payments
 * that nobody may book twice after their next sign-in.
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
