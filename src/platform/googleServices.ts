import { Platform } from 'react-native';
import { buildConfiguration } from './buildConfiguration';

/**
 * True if this build contains push messaging and analytics, which require the institution's Google services file: see
 * plugins/withGoogleServices.ts and metro.config.cjs.
 */
export function hasGoogleServices(): boolean {
  const { GOOGLE_SERVICES_FILE, GOOGLE_SERVICES_FILE_IOS } = buildConfiguration;
  return Boolean(Platform.select({ android: GOOGLE_SERVICES_FILE, ios: GOOGLE_SERVICES_FILE_IOS }));
}
