import { enableAppSwitcherProtectionAsync } from 'expo-screen-capture';
import type { PrivacySnapshotSetup } from './privacySnapshot';

/** The default intensity, 0.5, leaves large digits readable. */
const FULL_BLUR = 1;

/** Blurs the preview of the application in the iOS app switcher, which could show balances. */
export const PrivacySnapshot: PrivacySnapshotSetup = {
  setup() {
    enableAppSwitcherProtectionAsync(FULL_BLUR).catch(() => {
      // The application works without the blur.
    });
  },
};
