/*
 * Decides which items of the institution's bottom bar become tabs. The selector applies the same
 * filter to the store's state.
 */
import {
  type BottomBarItem,
  createDeepEqualSelector,
  type Features,
  featureEnabled,
  selectFeatures,
  selectInstitution,
} from '@/library';
import { Routes } from '../routes';

/**
 * Returns the tabs whose features are enabled and whose screens exist, in the institution's order and without
 * duplicates.
 */
export function filterTabs(items: readonly BottomBarItem[], features: Features): BottomBarItem[] {
  // Items without feature flags pass the first check; `showNavigation` is required of all.
  const shown = items.filter(
    ({ stack_screen_name, feature_flags }) =>
      (!feature_flags?.length || featureEnabled(features, { or: feature_flags })) &&
      Routes.some(({ name, showNavigation }) => showNavigation && name === stack_screen_name),
  );
  // The first of several equal names wins: in A, B, A, the last has index 2 but `indexOf` gives 0,
  // so it goes.
  const names = shown.map((item) => item.stack_screen_name);
  return shown.filter((item, index) => names.indexOf(item.stack_screen_name) === index);
}

export const selectTabsForUser = createDeepEqualSelector(
  [
    (state: Parameters<typeof selectFeatures>[0]) => selectInstitution(state)?.mobile_navigation?.bottom_bar,
    selectFeatures,
  ],
  (items, features) => filterTabs(items ?? [], features),
);
