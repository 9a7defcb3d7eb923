import { createDeepEqualSelector } from '../../memo/createDeepEqualSelector';
import { applyRecentChanges } from '../recentChanges';
import { readAlert, type reducers, type UserAlertRecord, userAlertEntityAdapter } from './slice';

interface StateWithAlerts {
  userAlerts: ReturnType<typeof reducers.userAlerts>;
}

export const getUserAlertState = (state: StateWithAlerts) => state.userAlerts;

export const { selectAll: selectAllAlerts } = userAlertEntityAdapter.getSelectors(getUserAlertState);

/** Returns the alert from a response, or the stored one if the response doesn't contain the member's latest change. */
export function selectNewestAlert({ userAlerts }: StateWithAlerts, received: UserAlertRecord): UserAlertRecord {
  const alert = readAlert(received);
  const newest = applyRecentChanges(userAlerts.recentChanges, { [alert.id]: alert }, Date.now())[alert.id];
  return newest === undefined || newest === alert ? received : newest;
}

/** Returns the first alert with that key. */
export const selectUserAlertByKey = createDeepEqualSelector(
  [selectAllAlerts, (_state: StateWithAlerts, key: string) => key],
  (alerts, key) => alerts.find(({ alert_key }) => alert_key === key),
);

export const selectUserAlert = (key: string) => (state: StateWithAlerts) => selectUserAlertByKey(state, key);
