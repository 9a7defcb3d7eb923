/*
 * Classifies menu entries, selects those that a member's features allow, and logs presses on them.
 * The type checks are shared by the selector here and the components that render the entries, so
 * both agree on what an entry is.
 */
import { getDescription, logFirebaseEvent } from '@/analytics';
import {
  createDeepEqualSelector,
  isFeatureEnabled,
  type LibraryState,
  type MoreBlock,
  type MoreItem,
  selectFeatures,
} from '@/library';

// The type of a menu entry depends on which of its optional fields the institution has set.

export function isLoginSecuritySection(block: MoreBlock): boolean {
  // Tests for the key alone, so a block with the value `false` counts as well.
  return 'include_login_and_security' in block;
}

export function isNavItem(item: MoreItem): item is MoreItem & { stack_screen_name: string } {
  return item.stack_screen_name !== undefined;
}

export function isBrowserItem(item: MoreItem): item is MoreItem & { browser_url: string } {
  return item.browser_url !== undefined;
}

export function isVAFItem(item: MoreItem): item is MoreItem & { vaf_app_client_id: string } {
  return item.vaf_app_client_id !== undefined;
}

export function isDacopItem(item: MoreItem): boolean {
  return item.is_dacop === true;
}

/**
 * An entry with none of the four types has nothing to open and is left out.
 */
function isValidItem(item: MoreItem): boolean {
  return [isNavItem, isBrowserItem, isVAFItem, isDacopItem].some((is) => is(item));
}

/** Selects the entries of a section that this member may use. */
export const selectSectionItems = createDeepEqualSelector(
  [selectFeatures, (_state: LibraryState, section: MoreBlock) => section.section_contents],
  (features, items = []) =>
    items.filter(
      (item) =>
        isValidItem(item) && (!item.feature_flags?.length || isFeatureEnabled(features, { or: item.feature_flags })),
    ),
);

export function logButtonPress(sectionName: string, displayName: string, screenName?: string): void {
  if (sectionName === 'Services') {
    // Takes the first description found, by screen name and then by display name, and falls back
    // to the display name itself.
    logFirebaseEvent('tap_service', getDescription(screenName) ?? getDescription(displayName) ?? displayName);
  } else {
    logFirebaseEvent(`tap_${displayName}`);
  }
}
