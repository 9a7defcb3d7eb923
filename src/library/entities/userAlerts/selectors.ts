import { createDeepEqualSelector } from '../../memo/createDeepEqualSelector';
import { type reducers, userAlertEntityAdapter } from './slice';

interface StateWithAlerts {
  userAlerts: ReturnType<typeof reducers.userAlerts>;
}

export const getUserAlertState = (state: StateWithAlerts) => state.userAlerts;

export const { selectAll: selectAllAlerts } = userAlertEntityAdapter.getSelectors(getUserAlertState);

/** Returns the first alert with that key. */
export const selectUserAlertByKey = createDeepEqualSelector(
  [selectAllAlerts, (_state: StateWithAlerts, key: string) => key],
  (alerts, key) => alerts.find(({ alert_key }) => alert_key === key),
);

export const selectUserAlert = (key: string) => (state: StateWithAlerts) => selectUserAlertByKey(state, key);
