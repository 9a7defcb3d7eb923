import { getLocales } from 'expo-localization';

/** Returns the locale of the phone, such as "es-US", or undefined if it can't be read. */
export function getDeviceLocale(): string | undefined {
  try {
    return getLocales()[0].languageTag;
  } catch {
    return undefined;
  }
}
