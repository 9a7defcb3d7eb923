import { useCallback } from 'react';
import { useSelector, useStore } from 'react-redux';
import { useObjectMemo } from '../../memo/useObjectMemo';
import { useReferenceTo } from '../../memo/useReferenceTo';
import { useLibrary } from '../../provider/useLibrary';
import type { RunProps } from '../../requests/sendOptions';
import { useAppDispatch } from '../../requests/useAppDispatch';
import { useStoredRequest } from '../../requests/useStoredRequest';
import { type AlertPartition, type AlertPayload, API } from './api';
import { selectAllAlerts, selectUserAlertByKey } from './selectors';
import { actions, type UserAlertRecord } from './slice';

type State = Parameters<typeof selectAllAlerts>[0];
type Partition = AlertPartition | null | undefined;
type Callbacks<Data> = Pick<RunProps<Data>, 'onSuccess' | 'onError' | 'onData'>;

/**
 * The alerts that were switched off. A reply that was on its way meanwhile may still tell of them, and mustn't bring them
 * back. No id is ever given twice.
 */
const switchedOff = new Set<string>();

const storeAlerts = (alerts: UserAlertRecord[]) => actions.setMany(alerts.filter(({ id }) => !switchedOff.has(id)));

const storeAlert = (alert: UserAlertRecord) =>
  switchedOff.has(alert.id) ? actions.removeOne(alert.id) : actions.setOne(alert);

export const useUserAlerts = (): UserAlertRecord[] => useSelector(selectAllAlerts);

/** The stored alert of that kind, if the member has one. */
export function useUserAlert(key: string): UserAlertRecord | undefined {
  return useSelector((state: State) => selectUserAlertByKey(state, key));
}

interface PartitionCallbacks extends Callbacks<UserAlertRecord[]> {
  alertPartition: AlertPartition;
}

export function useGetUserAlerts(
  { alertPartition, ...callbacks }: PartitionCallbacks = { alertPartition: 'transaction' },
) {
  const { send, loading, error, data, status } = useStoredRequest({
    action: () => API.getAllPartitionAlerts(alertPartition),
    store: ({ results }: { results: UserAlertRecord[] }) => storeAlerts(results),
    onData: ({ results }) => callbacks.onData?.(results),
    onSuccess: ({ results }) => callbacks.onSuccess?.(results),
    onError: callbacks.onError,
    isReplaceable: true,
  });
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

/** Switches an alert on. */
export function useCreateUserAlert(callbacks: Callbacks<UserAlertRecord> = {}) {
  const translations = useLibrary('translations');
  const error = translations.getString(
    'user-alerts-toast-error-create',
    null,
    'Could not activate alert. Please try again.',
  );
  const { send: sendRequest, loading } = useStoredRequest({
    action: (partition: AlertPartition, payload: AlertPayload) => API.createAlert(payload, partition),
    store: (alert: UserAlertRecord) => actions.setOne(alert),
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

/** Changes the alert of that id, if it is on. Of several changes in a row, the newest always reaches the server. */
export function useChangeUserAlert(callbacks: Callbacks<UserAlertRecord> = {}) {
  const store = useStore<State>();
  const { send: sendRequest, loading } = useStoredRequest({
    action: (partition: AlertPartition, id: string, payload: AlertPayload) => API.updateAlert(id, payload, partition),
    store: storeAlert,
    ...callbacks,
    isReplaceable: true,
    whileBusy: 'keepNewest',
  });
  const send = useCallback(
    (partition: Partition, alertId: string, payload: AlertPayload, options?: RunProps<UserAlertRecord>) => {
      const isOn = selectAllAlerts(store.getState()).some(({ id }) => id === alertId && !switchedOff.has(id));
      if (partition && isOn) {
        sendRequest(partition, alertId, payload, options);
      }
    },
    [store, sendRequest],
  );
  return useObjectMemo({ send, loading });
}

/** The same for an alert that is known when the component is drawn. */
export function useUpdateUserAlert({ alertUUID, ...callbacks }: AlertCallbacks) {
  const { send: sendChange, loading } = useChangeUserAlert(callbacks);
  const send = useCallback(
    (partition: Partition, payload: AlertPayload, options?: RunProps<UserAlertRecord>) =>
      alertUUID && sendChange(partition, alertUUID, payload, options),
    [alertUUID, sendChange],
  );
  return useObjectMemo({ send, loading });
}

/** Switches an alert off. */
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
    messaging: { toast: { error } },
  });
  const latest = useReferenceTo({ onSuccess, onError });
  const send = useCallback(
    (partition: Partition, options: RunProps = {}) => {
      if (!alertUUID || !partition) {
        return;
      }
      let isOff = false;
      switchedOff.add(alertUUID);
      const succeed = () => {
        isOff = true;
        dispatch(actions.removeOne(alertUUID));
        const onSuccess = options.onSuccess ?? latest.current.onSuccess;
        onSuccess?.(undefined as never);
      };
      const finish = () => {
        if (!isOff) {
          switchedOff.delete(alertUUID);
        }
        options.onFinally?.();
      };
      sendRequest(partition, alertUUID, {
        onError: (...failure) => latest.current.onError?.(...failure),
        ...options,
        onSuccess: succeed,
        onFinally: finish,
      });
    },
    [alertUUID, dispatch, latest, sendRequest],
  );
  return useObjectMemo({ send, loading });
}

/** Fetches all alerts. Unless the existing ones are kept, there are none until the replies come in. */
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
    for (const request of latest.current.requests) {
      request.send();
    }
  }, [dispatch, latest]);
  return useObjectMemo({
    send,
    loading: requests.some(({ loading }) => loading),
    error: requests.some(({ status }) => status === 'error'),
    /** "idle" until anything has been asked. */
    status: transaction.status,
    hasData: false,
  });
}
