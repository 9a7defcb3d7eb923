import { nativeApplicationVersion, nativeBuildVersion } from 'expo-application';
import Constants from 'expo-constants';
import { deviceName, osVersion } from 'expo-device';
import { Platform } from 'react-native';

/** Unknown values are empty strings. */
export const device = {
  get name() {
    return deviceName ?? '';
  },
  get appVersion() {
    // Browsers have no installed version, so the version in app.config.ts is used.
    return nativeApplicationVersion ?? Constants.expoConfig?.version ?? '';
  },
  get buildNumber() {
    return nativeBuildVersion ?? '1';
  },
  get systemName() {
    return Platform.OS;
  },
  get systemVersion() {
    return osVersion ?? '';
  },
};

/** The phone's app store: its name, and the form used within a sentence. */
export const appStore =
  Platform.OS === 'ios'
    ? { name: 'App Store', inSentence: 'the App Store' }
    : { name: 'Google Play Store', inSentence: 'Google Play' };
