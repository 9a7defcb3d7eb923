/*
 * Lets components read, fetch, create, change and delete alerts, and keeps late replies from
 * undoing newer changes. Requests go out through useStoredRequest, whose replies are turned into
 * actions for the store, where the reading hooks find the alerts. Two records outside the store
 * are shared by the hooks: switchedOff names alerts that are deleted or being deleted, and
 * latestChanges holds the count at which an alert last changed. A list request remembers the count
 * at sending, so its reply can skip alerts that changed later.
 */
import isEqual from 'fast-deep-equal';
import { useCallback } from 'react';
import { useSelector, useStore } from 'react-redux';
import { useObjectMemo } from '../../memo/useObjectMemo';
import { useReferenceTo } from '../../memo/useReferenceTo';
import { useLibrary } from '../../provider/useLibrary';
import { matchesSentValues } from '../../requests/matchesSentValues';
import { getErrorResponse, ResponseError } from '../../requests/ResponseError';
import type { RunProps } from '../../requests/sendOptions';
import { useAppDispatch } from '../../requests/useAppDispatch';
import { useStoredRequest } from '../../requests/useStoredRequest';
import { type AlertPartition, type AlertPayload, API, formatPayload } from './api';
import { selectAllAlerts, selectNewestAlert, selectUserAlertByKey } from './selectors';
import { actions, type UserAlertRecord } from './slice';

type State = Parameters<typeof selectAllAlerts>[0];
type Partition = AlertPartition | null | undefined;
type Callbacks<Data> = Pick<RunProps<Data>, 'onSuccess' | 'onError' | 'onData'>;

/** Ids of deleted alerts, which the response to an earlier request must not restore. The server never reuses an id. */
const switchedOff = new Set<string>();

/** Counts the changes of alerts, to detect responses that are older than a change. */
let changeCount = 0;
const latestChanges = new Map<string, number>();

/**
 * Raises the count before storing it, so the entry is higher than the number that any earlier list
 * request has remembered.
 */
function recordAlertChange(alertId: string): void {
  changeCount += 1;
  latestChanges.set(alertId, changeCount);
}

/** Stores the alerts, except those that were changed or deleted after the request was sent. */
function storeAlerts(alerts: UserAlertRecord[], countWhenAsked: number) {
  // If the list was asked for at count 4 and the alert changed afterwards, its entry is at least 5
  // and the alert is left out. An alert without an entry counts as 0 and passes.
  const isCurrent = ({ id }: UserAlertRecord) => !switchedOff.has(id) && (latestChanges.get(id) ?? 0) <= countWhenAsked;
  return actions.setMany(alerts.filter(isCurrent));
}

/**
 * True if the alert no longer exists on the server. A gateway's 404 page doesn't count: it isn't JSON and causes
 * another error class.
 */
const isNotFoundError = (error: unknown) => error instanceof ResponseError && getErrorResponse(error)?.status === 404;

const storeAlert = (alert: UserAlertRecord) =>
  switchedOff.has(alert.id) ? actions.removeOne(alert.id) : actions.setOne(alert);

export const useUserAlerts = (): UserAlertRecord[] => useSelector(selectAllAlerts);

export function useUserAlert(key: string): UserAlertRecord | undefined {
  return useSelector((state: State) => selectUserAlertByKey(state, key));
}

interface AlertsReply {
  results: UserAlertRecord[];
}

interface PartitionCallbacks extends Callbacks<UserAlertRecord[]> {
  alertPartition: AlertPartition;
}

export function useGetUserAlerts(
  { alertPartition, ...callbacks }: PartitionCallbacks = { alertPartition: 'transaction' },
) {
  const { send: sendRequest, ...state } = useStoredRequest({
    action: (_countWhenAsked: number) => API.getAllPartitionAlerts(alertPartition),
    store: ({ results }: AlertsReply, [countWhenAsked]) => storeAlerts(results, countWhenAsked),
    onData: ({ results }) => callbacks.onData?.(results),
    onSuccess: ({ results }) => callbacks.onSuccess?.(results),
    onError: callbacks.onError,
    isReplaceable: true,
  });
  // Reads the count when sending, not when rendering. An older count would make the reply skip
  // alerts that had changed before the request was sent.
  const send = useCallback((options?: RunProps<AlertsReply>) => sendRequest(changeCount, options), [sendRequest]);
  const { loading, error, data, status } = state;
  return useObjectMemo({ send, loading, error, data, status });
}

interface AlertCallbacks extends Callbacks<UserAlertRecord> {
  alertUUID?: string;
}

export function useGetUserAlert({ alertUUID = '', ...callbacks }: AlertCallbacks) {
  const { send: sendRequest, loading } = useStoredRequest({
    action: (partition: AlertPartition) => API.getAlert(alertUUID, partition),
    store: storeAlert,
    ...callbacks,
    isReplaceable: true,
  });
  const send = useCallback(
    (partition: Partition, options?: RunProps<UserAlertRecord>) => partition && sendRequest(partition, options),
    [sendRequest],
  );
  return useObjectMemo({ send, loading });
}

/**
 * Shared by creating and deleting, which both check the whole list of the category when in doubt.
 * It works for both because their arguments start with the category.
 */
const refetchPartition = {
  action: ([partition]: [partition: AlertPartition, ...others: unknown[]]) => API.getAllPartitionAlerts(partition),
  store: ({ results }: AlertsReply) => actions.setMany(results),
};

/** Enables an alert by creating it on the server. */
export function useCreateUserAlert(callbacks: Callbacks<UserAlertRecord> = {}) {
  const translations = useLibrary('translations');
  const error = translations.getString(
    'user-alerts-toast-error-create',
    null,
    'Could not activate alert. Please try again.',
  );
  const { send: sendRequest, loading } = useStoredRequest({
    action: (partition: AlertPartition, payload: AlertPayload) => API.createAlert(payload, partition),
    store: (alert: UserAlertRecord) => actions.changeOne(alert),
    whenInDoubt: {
      ...refetchPartition,
      // Without a reply the id of the new alert is unknown, so the alert is recognized by its key.
      // The sent payload is in camel case, the fetched alerts are in snake case.
      findReply: (alerts, [_partition, { alertKey }]) => alerts.find(({ alert_key }) => alert_key === alertKey),
    },
    messaging: { toast: { error } },
    ...callbacks,
    isReplaceable: true,
  });
  const send = useCallback(
    (partition: Partition, payload: AlertPayload, options?: RunProps<UserAlertRecord>) =>
      partition && sendRequest(partition, payload, options),
    [sendRequest],
  );
  return useObjectMemo({ send, loading });
}

/** Returns the payload with the server's current values for all fields that the member hasn't edited. */
function mergeWithStoredAlert(payload: AlertPayload, shown: AlertPayload, known: UserAlertRecord): AlertPayload {
  const [wanted, before] = [formatPayload(payload), formatPayload(shown)];
  // Stored alerts contain undefined instead of null, which would omit the field from the request.
  const untouched = Object.entries(known).filter(
    ([name, value]) => value !== undefined && name in wanted && isEqual(wanted[name], before[name]),
  );
  // With a threshold_amount of 50 shown, 80 wanted and 60 stored, 80 is sent. Had the member left
  // it at 50, the stored 60 would be sent. Stored fields that the payload lacks aren't added.
  return { ...wanted, ...Object.fromEntries(untouched) };
}

/**
 * Changes an enabled alert, or removes it from the store if the server no longer has it. The latest of several changes
 * is always sent. `shown` is the alert as displayed: only fields that differ from it are changed.
 */
export function useChangeUserAlert(callbacks: Callbacks<UserAlertRecord> = {}) {
  const store = useStore<State>();
  const dispatch = useAppDispatch();
  const { send: sendRequest, loading } = useStoredRequest({
    action: (partition: AlertPartition, id: string, payload: AlertPayload) => API.updateAlert(id, payload, partition),
    store: (alert: UserAlertRecord) => {
      // Recorded when the reply arrives, so that the reply to a list request sent before this
      // moment can't overwrite the change.
      recordAlertChange(alert.id);
      return switchedOff.has(alert.id) ? actions.removeOne(alert.id) : actions.changeOne(alert);
    },
    whenInDoubt: {
      action: ([partition, id]) => API.getAlert(id, partition),
      store: actions.setOne,
      // The fetched alert serves as the reply if it matches the sent values. Otherwise the result
      // is false, as the change can't be found in it.
      findReply: (alert, _sent, payload) => matchesSentValues(alert, Object(payload)) && alert,
    },
    ...callbacks,
    isReplaceable: true,
    whileBusy: 'keepNewest',
  });
  const latest = useReferenceTo(callbacks);
  const send = useCallback(
    (
      partition: Partition,
      alertId: string,
      payload: AlertPayload,
      options?: RunProps<UserAlertRecord>,
      shown?: AlertPayload,
    ) => {
      // Read from the store at the moment of sending, because the alert may have been removed
      // since the last render. For an alert that isn't stored or is being deleted, nothing is sent
      // and no callback runs.
      const isOn = selectAllAlerts(store.getState()).some(({ id }) => id === alertId && !switchedOff.has(id));
      if (partition && isOn) {
        // The handler passed to sendRequest below has its own work to do, so it must call the
        // caller's handler itself. The one in options takes precedence.
        const onError = options?.onError ?? latest.current.onError;
        sendRequest(partition, alertId, payload, {
          ...options,
          readFirst: shown && {
            action: API.getAlert(alertId, partition),
            // The received alert may be older than a change the member has just made.
            // selectNewestAlert then returns the stored one, so that the merge doesn't bring back
            // old values.
            rebase(received: UserAlertRecord) {
              const known = selectNewestAlert(store.getState(), received);
              return API.updateAlert(alertId, mergeWithStoredAlert(payload, shown, known), partition);
            },
            getStored: () => selectAllAlerts(store.getState()).find(({ id }) => id === alertId),
          },
          onError: (error, setErrorMessage) => {
            if (isNotFoundError(error)) {
              // Keeps the reply to an earlier list request from storing the vanished alert again.
              // The caller's onError still runs afterwards.
              recordAlertChange(alertId);
              dispatch(actions.removeOne(alertId));
            }
            onError?.(error, setErrorMessage);
          },
        });
      }
    },
    [store, dispatch, latest, sendRequest],
  );
  return useObjectMemo({ send, loading });
}

/** `useChangeUserAlert` for an alert whose id is known at render time. */
export function useUpdateUserAlert({ alertUUID, ...callbacks }: AlertCallbacks) {
  const { send: sendChange, loading } = useChangeUserAlert(callbacks);
  const send = useCallback(
    (partition: Partition, payload: AlertPayload, options?: RunProps<UserAlertRecord>, shown?: AlertPayload) =>
      alertUUID && sendChange(partition, alertUUID, payload, options, shown),
    [alertUUID, sendChange],
  );
  return useObjectMemo({ send, loading });
}

/** Disables an alert by deleting it on the server. */
export function useDeleteUserAlert({ alertUUID, onSuccess, onError }: Omit<AlertCallbacks, 'onData'>) {
  const dispatch = useAppDispatch();
  const translations = useLibrary('translations');
  const error = translations.getString(
    'user-alerts-toast-error-delete',
    null,
    'Could not deactivate alert. Please try again.',
  );
  const { send: sendRequest, loading } = useStoredRequest({
    action: (partition: AlertPartition, id: string) => API.deleteAlert(id, partition),
    whenInDoubt: {
      ...refetchPartition,
      // The deletion is confirmed if the id is missing from the list, so the result is true or
      // false instead of an alert. An empty list confirms it too, as every returns true for it.
      findReply: (alerts, [_partition, id]) => alerts.every((alert) => alert.id !== id),
    },
    messaging: { toast: { error } },
  });
  const latest = useReferenceTo({ onSuccess, onError });
  const send = useCallback(
    (partition: Partition, options: RunProps = {}) => {
      if (!alertUUID || !partition) {
        return;
      }
      let isOff = false;
      // Marked before sending, so that replies arriving during the deletion don't restore the
      // alert and useChangeUserAlert sends no further change of it.
      switchedOff.add(alertUUID);
      const succeed = () => {
        isOff = true;
        dispatch(actions.removeOne(alertUUID));
        const onSuccess = options.onSuccess ?? latest.current.onSuccess;
        // A deletion has no alert to pass on, although the type of the callback expects one.
        onSuccess?.(undefined as never);
      };
      // Has to run after succeed, because it removes the mark unless isOff is set by then. After a
      // failure the alert can be changed and stored again; after a success the mark stays.
      const finish = () => {
        if (!isOff) {
          switchedOff.delete(alertUUID);
        }
        options.onFinally?.();
      };
      sendRequest(partition, alertUUID, {
        ...options,
        onSuccess: succeed,
        onError: options.onError ?? latest.current.onError,
        onFinally: finish,
      });
    },
    [alertUUID, dispatch, latest, sendRequest],
  );
  return useObjectMemo({ send, loading });
}

/** Fetches all alerts. Removes the stored ones first unless `keepExisting` is true. */
export function useFetchAllUserAlerts(keepExisting = false) {
  const dispatch = useAppDispatch();
  const transaction = useGetUserAlerts({ alertPartition: 'transaction' });
  const account = useGetUserAlerts({ alertPartition: 'account' });
  const loan = useGetUserAlerts({ alertPartition: 'loan' });
  const requests = [transaction, account, loan];
  const latest = useReferenceTo({ keepExisting, requests });
  const send = useCallback(() => {
    if (!latest.current.keepExisting) {
      dispatch(actions.removeAll());
    }
    // The requests don't wait for one another, and each reply is stored when it arrives, so for a
    // while the store may contain the alerts of some categories only.
    for (const request of latest.current.requests) {
      request.send();
    }
  }, [dispatch, latest]);
  return useObjectMemo({
    send,
    loading: requests.some(({ loading }) => loading),
    error: requests.some(({ status }) => status === 'error'),
    /** "idle" until the first request is sent. */
    status: transaction.status,
    hasData: false,
  });
}
