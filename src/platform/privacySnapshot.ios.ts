import { enableAppSwitcherProtectionAsync } from 'expo-screen-capture';
import type { PrivacySnapshotSetup } from './privacySnapshot';

/** Half of it, which is the default, leaves large digits readable. */
const FULL_BLUR = 1;

/** Blurs the picture that iOS shows among the open applications, which would tell balances. */
export const PrivacySnapshot: PrivacySnapshotSetup = {
  setup() {
    enableAppSwitcherProtectionAsync(FULL_BLUR).catch(() => {
      // The application runs without it.
    });
  },
};
