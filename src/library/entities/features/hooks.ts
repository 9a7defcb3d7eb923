/*
 * Gives components the feature flags, menus and business permissions from the Redux store. The
 * hooks only select state and leave the rules to the plain functions and selectors. The check
 * functions all close over the same merged features, so they can't disagree within a render.
 */
import isEqual from 'fast-deep-equal';
import { useMemo } from 'react';
import { useSelector } from 'react-redux';
import type { PermissionGrant } from '../user/user';
import { hasBusinessPermission } from './businessPermissions';
import { type FeatureQuery, featureEnabled, featureEquals, isFeatureDisabled } from './features';
import { selectFeatures, selectNestedMenuWithName, selectTopMenu } from './selectors';
import { isMobileEnabled } from './stages';

/** Returns functions that check feature flags. */
export function useFeature() {
  const features = useSelector(selectFeatures);
  // The returned object stays the same until the merged features change, so it can be a dependency
  // of effects and callbacks.
  return useMemo(
    () => ({
      features,
      // A plain string is shorthand for a query with one `or` name: 'zelle' becomes { or: 'zelle'
      // }.
      featureEnabled: (query: string | FeatureQuery) =>
        featureEnabled(features, typeof query === 'string' ? { or: query } : query),
      featureDisabled: (name: string) => isFeatureDisabled(features, name),
      featureEquals: (name: string, value: unknown) => featureEquals(features, name, value),
      /** Considers the release stage: generally available features are enabled by default. */
      isMobileEnabled: (name: string) => isMobileEnabled(features, name),
    }),
    [features],
  );
}

export { useFeature as useFeatureMobile };

export const useTopMenu = () => useSelector(selectTopMenu);
export const useNestedMenu = () => useSelector(selectNestedMenuWithName);

/** Returns a boolean for each permission: true if the user has it. */
export function useBusinessPermissions(asked: readonly PermissionGrant[]): boolean[] {
  // The selector builds a new array on each run. Without isEqual, unrelated store updates would
  // render the component again.
  return useSelector(
    (state: Parameters<typeof hasBusinessPermission>[0]) =>
      asked.map((permission) => hasBusinessPermission(state, permission)),
    isEqual,
  );
}

export function useBusinessFeature([name, value]: readonly [name: string, value: unknown]): boolean {
  return useFeature().featureEquals(name, value);
}
