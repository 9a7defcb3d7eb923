import { useState } from 'react';
import { useObjectMemo } from '../../memo/useObjectMemo';
import { useLibrary } from '../../provider/useLibrary';
import { createRecordReader } from '../../requests/createRecordReader';
import { isAnswerLost } from '../../requests/ResponseError';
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

/** Each component that uses it has a list of its own. */
export function useGetCustomAlerts() {
  const [customAlerts, setCustomAlerts] = useState<CustomAlertRecord[]>([]);
  const { sendAsync, loading, status } = useStoredRequest({
    action: customAlertAPI.getAlerts,
    onData: (reply: CustomAlertsReply) => setCustomAlerts(readReply(reply).saved_searches ?? []),
  });
  return useObjectMemo({ send: sendAsync, loading, status, customAlerts });
}

/**
 * `send` resolves with whether the alert is saved, of which the member is told. When the answer gets lost, the list says so:
 * saved once more, the alert would tell them everything twice.
 */
export function useCreateCustomAlert() {
  const translations = useLibrary('translations');
  const { throwToast } = useLibrary('toasts');
  const list = useStoredRequest<[], CustomAlertsReply>({ action: customAlertAPI.getAlerts });
  const save = useStoredRequest({ action: (payload: CustomAlertPayload) => customAlertAPI.saveAlert(payload) });

  const isListed = async ({ alert_type, query }: CustomAlertPayload) => {
    const reply = await list.sendAsync();
    const { saved_searches = [] } = reply ? readReply(reply) : {};
    return reply && saved_searches.some((saved) => saved.alert_type === alert_type && saved.query === query);
  };
  const send = async (payload: CustomAlertPayload): Promise<boolean> => {
    // Nothing is known, or told, when the member has signed out meanwhile.
    const isSaved = await save.sendAsync(payload).then(
      (reply) => (reply === undefined ? undefined : true),
      (error) => isAnswerLost(error) && isListed(payload).catch(() => false),
    );
    if (isSaved) {
      throwToast({
        kind: 'success',
        message: translations.getString('alerts-toast-success-create', null, 'Alert saved.'),
      });
    } else if (isSaved === false) {
      throwToast({
        kind: 'error',
        message: translations.getString('alerts-toast-error-create', null, 'Could not save alert.'),
      });
    }
    return isSaved === true;
  };
  return { send, loading: save.loading || list.loading };
}

export function useDeleteCustomAlert() {
  const translations = useLibrary('translations');
  const { sendAsync, loading } = useStoredRequest({
    action: (id: string) => customAlertAPI.deleteAlert(id),
    messaging: {
      toast: {
        success: translations.getString('alerts-toast-success-delete', null, 'Alert deleted.'),
        error: translations.getString('alerts-toast-error-delete', null, 'Could not delete alert.'),
      },
    },
  });
  return useObjectMemo({ send: sendAsync, loading });
}
