export {
  DUAL_APPROVAL_FEATURES,
  hasBusinessPermission,
  hasDualApprovalPermission,
  hasPermission,
  PERMISSION,
} from './businessPermissions';
export {
  doesFeatureEqual,
  type FeatureQuery,
  type Features,
  featureEnabled,
  featureEquals,
  isFeatureDisabled,
  isFeatureEnabled,
  type MenuItem,
  type MenuItemProps,
} from './features';
export {
  useBusinessFeature,
  useBusinessPermissions,
  useFeature,
  useFeatureMobile,
  useNestedMenu,
  useTopMenu,
} from './hooks';
export {
  selectEndToEndTest,
  selectFeatureEnabled,
  selectFeatureEquals,
  selectFeatures,
  selectGAFeatures,
  selectNestedMenuWithName,
  selectTopMenu,
} from './selectors';
export { endToEndTestActions } from './slice';
export { FEATURE_STATUS, type FeatureFlag, featureStatus, GA_FEATURES, isFeatureFlag } from './stages';
