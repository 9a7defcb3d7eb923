import { enableAppSwitcherProtectionAsync } from 'expo-screen-capture';
import type { PrivacySnapshotSetup } from './privacySnapshot';

/** Blurs the picture that iOS shows among the open applications, which would tell balances. */
export const PrivacySnapshot: PrivacySnapshotSetup = {
  setup() {
    enableAppSwitcherProtectionAsync().catch(() => {
      // The application runs without it.
    });
  },
};
