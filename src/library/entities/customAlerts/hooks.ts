/*
 * Loads, creates and deletes the custom alerts of a member. The loaded list lives in the state of
 * the hook that requested it. Creating or deleting an alert doesn't touch that list, so a
 * component has to call the `send` of `useGetCustomAlerts` again to show the change. The create
 * and delete hooks share `ALERTS`, a read of the whole list in which `findReply` looks for the
 * effect of the request.
 */
import { useState } from 'react';
import { useObjectMemo } from '../../memo/useObjectMemo';
import { useLibrary } from '../../provider/useLibrary';
import { createRecordReader } from '../../requests/createRecordReader';
import { matchesSentValues } from '../../requests/matchesSentValues';
import { useStoredRequest } from '../../requests/useStoredRequest';
import { type CustomAlertPayload, customAlertAPI } from './api';

interface CustomAlertRecord {
  id: string;
  model?: string;
  alert_type?: string;
  query?: string;
}

interface CustomAlertsReply {
  saved_searches?: CustomAlertRecord[];
}

const readAlert = createRecordReader<CustomAlertRecord>({
  id: 'id',
  'model?': 'text',
  'alert_type?': 'text',
  'query?': 'text',
});

const readReply = createRecordReader<CustomAlertsReply>({ 'saved_searches?': [readAlert] });

/**
 * `findReply` works on the payload of the `store` action, which is why it gets a plain array of
 * alerts instead of the server's reply. A reply without `saved_searches` counts as an empty list.
 */
const ALERTS = {
  action: customAlertAPI.getAlerts,
  // Custom alerts aren't kept in the store, so no reducer handles this action.
  store: (reply: CustomAlertsReply) => ({ type: 'customAlerts/read', payload: readReply(reply).saved_searches ?? [] }),
};

/** The alerts are local state, so each component has its own list. */
export function useGetCustomAlerts() {
  const [customAlerts, setCustomAlerts] = useState<CustomAlertRecord[]>([]);
  const { sendAsync, loading, status } = useStoredRequest({
    action: customAlertAPI.getAlerts,
    // Each successful load replaces the previous list. A reply without `saved_searches` empties
    // it.
    onData: (reply: CustomAlertsReply) => setCustomAlerts(readReply(reply).saved_searches ?? []),
  });
  return useObjectMemo({ send: sendAsync, loading, status, customAlerts });
}

export function useCreateCustomAlert() {
  const translations = useLibrary('translations');
  const { sendAsync, loading } = useStoredRequest({
    action: (payload: CustomAlertPayload) => customAlertAPI.saveAlert(payload),
    whenInDoubt: {
      ...ALERTS,
      // The new alert's id isn't known to the sender, so the alert is recognized by the values
      // that were sent. The result is undefined if none matches.
      findReply: (alerts, [payload]) => alerts.find((alert) => matchesSentValues(alert, payload)),
    },
    messaging: {
      toast: {
        success: translations.getString('alerts-toast-success-create', null, 'Alert saved.'),
        error: translations.getString('alerts-toast-error-create', null, 'Could not save alert.'),
      },
    },
  });
  return useObjectMemo({ send: sendAsync, loading });
}

export function useDeleteCustomAlert() {
  const translations = useLibrary('translations');
  // The deletion is confirmed by the absence of the id from the list. `every` is true for an empty
  // array, so deleting the last alert is confirmed too.
  const { sendAsync, loading } = useStoredRequest({
    action: (id: string) => customAlertAPI.deleteAlert(id),
    whenInDoubt: { ...ALERTS, findReply: (alerts, [id]) => alerts.every((alert) => alert.id !== id) },
    messaging: {
      toast: {
        success: translations.getString('alerts-toast-success-delete', null, 'Alert deleted.'),
        error: translations.getString('alerts-toast-error-delete', null, 'Could not delete alert.'),
      },
    },
  });
  return useObjectMemo({ send: sendAsync, loading });
}
