export interface PrivacySnapshotSetup {
  setup(): void;
}

/**
 * Only iOS hides the app preview at run time. Android does it with a window flag (plugins/withHiddenRecentsPreview.ts),
 * and browsers have no previews.
 */
export const PrivacySnapshot: PrivacySnapshotSetup | undefined = undefined as PrivacySnapshotSetup | undefined;
