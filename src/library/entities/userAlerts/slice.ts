/*
 * Stores the enabled alerts by id, together with the member's recent changes to them. Action
 * creators convert alerts with readAlert and add the time before a reducer sees them. Fetched
 * alerts then pass through applyRecentChanges, so that a reply without the member's latest change
 * doesn't undo it. An alert that the member has created or changed is stored directly and
 * registered as a recent change.
 */
import { createEntityAdapter, createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { createRecordReader } from '../../requests/createRecordReader';
import type { Dollars } from '../../utils/money';
import { addRecentChange, applyRecentChanges, type RecentChanges, type TimedAction } from '../recentChanges';
import { mapById, storeInCollection } from '../recordsById';

/** An enabled alert. The optional fields depend on `alert_key`. */
export interface UserAlertRecord {
  id: string;
  /** Type of alert, such as "low_available_balance". */
  alert_key: string;
  delivery_channels?: string[];
  /** For transaction alerts, in dollars: "amount>200". */
  transaction_query?: string | null;
  threshold_amount?: Dollars | null;
  rrule?: string | null;
  subscribed_accounts?: string[];
  reminder_days_offset?: number | null;
}

export const readAlert = createRecordReader<UserAlertRecord>({
  id: 'id',
  alert_key: 'text',
  'delivery_channels?': ['text'],
  'transaction_query?': 'text',
  'threshold_amount?': 'amount',
  'rrule?': 'text',
  'subscribed_accounts?': ['id'],
  'reminder_days_offset?': 'number',
});

const readAlerts = createRecordReader<{ alerts: UserAlertRecord[] }>({ alerts: [readAlert] });

export const userAlertEntityAdapter = createEntityAdapter<UserAlertRecord>();

const noChanges: { recentChanges: RecentChanges<UserAlertRecord> } = { recentChanges: {} };

/**
 * The clock is read here because a reducer must give the same result whenever it gets the same
 * action.
 */
const prepareOne = (alert: UserAlertRecord) => ({ payload: readAlert(alert), meta: Date.now() });

const slice = createSlice({
  name: 'userAlerts',
  initialState: userAlertEntityAdapter.getInitialState(noChanges),
  reducers: {
    setOne: {
      prepare: prepareOne,
      reducer(state, { payload, meta: now }: TimedAction<UserAlertRecord>) {
        const alerts = applyRecentChanges(state.recentChanges, mapById([payload]), now);
        storeInCollection(userAlertEntityAdapter, state, Object.values(alerts));
      },
    },
    setMany: {
      prepare: (alerts: UserAlertRecord[]) => ({ payload: readAlerts({ alerts }).alerts, meta: Date.now() }),
      reducer(state, { payload, meta: now }: TimedAction<UserAlertRecord[]>) {
        const alerts = applyRecentChanges(state.recentChanges, mapById(payload), now);
        storeInCollection(userAlertEntityAdapter, state, Object.values(alerts));
      },
    },
    /** Stores an alert that the member has created or changed. */
    changeOne: {
      prepare: prepareOne,
      reducer(state, { payload, meta: now }: TimedAction<UserAlertRecord>) {
        // Must run before the alert is stored, because it needs the previous version. That is
        // undefined for an alert that isn't stored yet.
        addRecentChange(state.recentChanges, payload, state.entities[payload.id], now);
        storeInCollection(userAlertEntityAdapter, state, [payload]);
      },
    },
    addOne: {
      prepare: prepareOne,
      reducer(state, { payload }: TimedAction<UserAlertRecord>) {
        // The adapter ignores an alert whose id is already stored, so this never overwrites one.
        userAlertEntityAdapter.addOne(state, payload);
      },
    },
    removeOne(state, { payload: id }: PayloadAction<string>) {
      userAlertEntityAdapter.removeOne(state, id);
      // Forgets the member's change as well, so that it isn't applied to a later reply with this
      // id.
      delete state.recentChanges[id];
    },
    removeAll(state) {
      // Keeps recentChanges, so that the alerts fetched next are still compared with the member's
      // latest changes.
      userAlertEntityAdapter.removeAll(state);
    },
  },
});

export const { actions } = slice;
export const reducers = { userAlerts: slice.reducer };
