import { nativeApplicationVersion, nativeBuildVersion } from 'expo-application';
import Constants from 'expo-constants';
import { deviceName, osVersion } from 'expo-device';
import { Platform } from 'react-native';

/** Read when first asked for. What the system doesn't tell is an empty text. */
export const device = {
  get name() {
    return deviceName ?? '';
  },
  get appVersion() {
    // A browser has nothing installed.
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

/** Where this phone gets its applications, as a name and as it stands in a sentence. */
export const appStore =
  Platform.OS === 'ios'
    ? { name: 'App Store', inSentence: 'the App Store' }
    : { name: 'Google Play Store', inSentence: 'Google Play' };
