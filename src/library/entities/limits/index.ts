export { API } from './api';
export {
  useFetchMultipleLimitsRequest,
  useLimits,
  useMaximumAvailableInstantPushAmount,
  useMaximumAvailablePullAmount,
  useMaximumAvailablePushAmount,
} from './hooks';
export { LIMIT_TYPES, PRESET_LIMIT_TYPES } from './limitTypes';
export {
  type DisplayLimit,
  selectAllLimits,
  selectLimitsForDisplay,
  selectLimitType,
  selectWireLimit,
} from './selectors';
export { actions, type LimitInfo, type LimitTypeRecord, reducer, reducers } from './slice';
