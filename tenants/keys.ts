/** Settings for developers and testers. Production builds reject them. */
export const TESTING_KEYS = [
  'DISABLE_LOGBOX',
  'DISABLE_PRIVACY_SNAPSHOT',
  'IS_E2E_TEST',
  'SHOW_KITCHEN_SINK',
  'SHOW_WIP_FEATURES',
  'SKIP_MISNAP',
] as const;

/**
 * All settings of a tenant file. They are part of the app, where anyone can read them, so they must not contain
 * secrets. See maple_river_local.env for their meaning.
 */
export const BUILD_KEYS = [
  ...TESTING_KEYS,
  'ALLPOINT_LOCATOR_HOST',
  'ALLPOINT_LOCATOR_URL',
  'API_URL',
  'APP_ICON',
  'APP_NAME',
  'APP_STORE_ID',
  'AUTHENTICATION_USERNAME',
  'BILLSHARK_PRIVACY_URL',
  'BILLSHARK_STRIPE_KEY',
  'BILLSHARK_TERMS_URL',
  'BUNDLE_ID',
  'CLIENT_ID',
  'COOP_LOCATOR_API_KEY',
  'COOP_LOCATOR_URL',
  'CRASH_REPORT_ENDPOINT',
  'DEEP_LINKING_PREFIX',
  'ENV_NAME',
  'GOOGLE_MAPS_KEY',
  'GOOGLE_SERVICES_FILE',
  'GOOGLE_SERVICES_FILE_IOS',
  'IMAGES_BUCKET',
  'LEMONADE_PRIVACY_URL',
  'LEMONADE_STRIPE_KEY',
  'LEMONADE_TERMS_URL',
  'MONEYPASS_ATM_API_KEY',
  'MONEYPASS_ATM_URL',
  'PLAY_STORE_ID',
  'POSTIVE_EVENT_INCREMENT',
  'PRIMARY_COLOR',
  'SECONDARY_COLOR',
  'SPLASH_SCREEN_LOGO_URI',
  'STRIPE_URL',
  'TERTIARY_COLOR',
  'UNIVERSAL_LINKS',
] as const;

export type BuildKey = (typeof BUILD_KEYS)[number];
