import { enableAppSwitcherProtectionAsync } from 'expo-screen-capture';
import { Platform } from 'react-native';

/**
 * Blurs the picture that iOS shows among the open applications, which would tell balances. The Android project does it
 * for each of its windows: see plugins/withPrivateScreen.ts.
 */
export const PrivacySnapshot = {
  setup(): void {
    if (Platform.OS === 'ios') {
      enableAppSwitcherProtectionAsync().catch(() => {
        // The application runs without it.
      });
    }
  },
};
