import Constants from 'expo-constants';

/** The keys of a tenant's `.env` file, where they are explained. */
export type BuildKey =
  | 'API_URL'
  | 'APP_NAME'
  | 'APP_STORE_ID'
  | 'AUTHENTICATION_USERNAME'
  | 'BILLSHARK_PRIVACY_URL'
  | 'BILLSHARK_STRIPE_KEY'
  | 'BILLSHARK_TERMS_URL'
  | 'BUNDLE_ID'
  | 'CLIENT_ID'
  | 'CRASH_REPORT_ENDPOINT'
  | 'DEEP_LINKING_PREFIX'
  | 'DISABLE_LOGBOX'
  | 'DISABLE_PRIVACY_SNAPSHOT'
  | 'ENV_NAME'
  | 'GOOGLE_SERVICES_FILE'
  | 'GOOGLE_SERVICES_FILE_IOS'
  | 'GOOGLE_MAPS_KEY'
  | 'IMAGES_BUCKET'
  | 'IS_E2E_TEST'
  | 'LEMONADE_PRIVACY_URL'
  | 'LEMONADE_STRIPE_KEY'
  | 'LEMONADE_TERMS_URL'
  | 'PLAY_STORE_ID'
  | 'POSTIVE_EVENT_INCREMENT'
  | 'PRIMARY_COLOR'
  | 'SECONDARY_COLOR'
  | 'SHOW_KITCHEN_SINK'
  | 'SHOW_WIP_FEATURES'
  | 'SKIP_MISNAP'
  | 'SPLASH_SCREEN_LOGO_URI'
  | 'STRIPE_URL'
  | 'TERTIARY_COLOR'
  | 'UNIVERSAL_LINKS';

/** What this build was made with. An absent key and an empty one read alike: as absent. */
export const buildConfiguration: Readonly<Partial<Record<BuildKey, string>>> = Constants.expoConfig?.extra ?? {};
