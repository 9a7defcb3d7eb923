import { Platform } from 'react-native';
import { buildConfiguration } from './buildConfiguration';

/**
 * Whether the institution's messaging and analytics services are in this build. Without their configuration file nothing
 * of them is: see plugins/withGoogleServices.ts and metro.config.cjs.
 */
export function hasGoogleServices(): boolean {
  const { GOOGLE_SERVICES_FILE, GOOGLE_SERVICES_FILE_IOS } = buildConfiguration;
  return Boolean(Platform.select({ android: GOOGLE_SERVICES_FILE, ios: GOOGLE_SERVICES_FILE_IOS }));
}
