import { createDeepEqualSelector } from '../../memo/createDeepEqualSelector';
import { selectInstitution } from '../institution/selectors';
import { selectUser } from '../user/selectors';
import {
  type FeatureQuery,
  type Features,
  featureEnabled,
  featureEquals,
  getEnabledMenuItems,
  type MenuItem,
  type MenuItemProps,
} from './features';
import type { reducers } from './slice';

type StateWithFeatures = Parameters<typeof selectInstitution>[0] &
  Parameters<typeof selectUser>[0] & {
    featureStatus: ReturnType<typeof reducers.featureStatus>;
    endToEndTest: ReturnType<typeof reducers.endToEndTest>;
  };

export const selectGAFeatures = (state: StateWithFeatures) => state.featureStatus.ga;
export const selectEndToEndTest = (state: StateWithFeatures) => state.endToEndTest;

/** Returns the user's features, even if empty. Those of the institution are only the fallback. */
function selectServerFeatures(state: StateWithFeatures): Features | undefined {
  return selectUser(state)?.features ?? selectInstitution(state)?.features;
}

/**
 * Merges the build's defaults, the server's features and the overrides of an end-to-end test. Later ones take
 * precedence.
 */
export const selectFeatures = createDeepEqualSelector(
  [selectGAFeatures, selectServerFeatures, (state: StateWithFeatures) => selectEndToEndTest(state).featureOverrides],
  (generallyAvailable, fromServer, forced): Features => ({ ...generallyAvailable, ...fromServer, ...forced }),
);

export function selectFeatureEnabled(
  state: StateWithFeatures,
  or?: FeatureQuery['or'],
  and?: FeatureQuery['and'],
  not?: FeatureQuery['not'],
): boolean {
  return featureEnabled(selectFeatures(state), { or, and, not });
}

export function selectFeatureEquals(state: StateWithFeatures, name: string, value: unknown): boolean {
  return featureEquals(selectFeatures(state), name, value);
}

export const selectTopMenu = createDeepEqualSelector([selectFeatures], (features): MenuItem[] =>
  getEnabledMenuItems(features, features.top_menu as MenuItemProps['menu']),
);

/** Returns the submenu of the first top menu item that has one. */
export const selectNestedMenuWithName = createDeepEqualSelector(
  [selectFeatures, selectTopMenu],
  (features, topMenu): { nestedMenu?: MenuItem[]; menuName?: string } => {
    const item = topMenu.find(({ itemProps }) => itemProps?.menu);
    return item ? { nestedMenu: getEnabledMenuItems(features, item.itemProps?.menu), menuName: item.name } : {};
  },
);
