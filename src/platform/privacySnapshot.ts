export interface PrivacySnapshotSetup {
  setup(): void;
}

/**
 * Only iOS has to be asked by the running application. The Android project does it for each of its windows (see
 * plugins/withHiddenRecentsPreview.ts), and a browser keeps no pictures of its pages.
 */
export const PrivacySnapshot: PrivacySnapshotSetup | undefined = undefined as PrivacySnapshotSetup | undefined;
