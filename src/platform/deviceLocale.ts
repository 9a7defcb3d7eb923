import { getLocales } from 'expo-localization';

/** The language that the phone is set to, such as "es-US". Nothing when it can't be told. */
export function getDeviceLocale(): string | undefined {
  try {
    return getLocales()[0].languageTag;
  } catch {
    return undefined;
  }
}
