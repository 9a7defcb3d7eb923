import { enableAppSwitcherProtectionAsync, preventScreenCaptureAsync } from 'expo-screen-capture';
import { Platform } from 'react-native';

/**
 * Keeps balances out of the picture that the system shows among the open applications. iOS blurs that picture only;
 * Android knows just one switch for it, which refuses screenshots as well.
 */
export const PrivacySnapshot = {
  setup(): void {
    const protect = Platform.OS === 'ios' ? enableAppSwitcherProtectionAsync : preventScreenCaptureAsync;
    protect().catch(() => {
      // Older systems have no such protection, and the application runs without it.
    });
  },
};
