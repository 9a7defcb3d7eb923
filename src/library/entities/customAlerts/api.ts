import type { Action } from '../../requests/action';

/** A saved search. The member is notified of new transactions that match `query`. */
export interface CustomAlertPayload {
  model: string;
  /** Notification channel: "push", "sms" or "email". */
  alert_type: string;
  query: string;
}

export const customAlertAPI = {
  getAlerts: (): Action => ({ url: 'saved_searches/', options: { method: 'GET' } }),
  saveAlert: (payload: CustomAlertPayload): Action => ({
    url: 'saved_searches/',
    options: { method: 'POST', payload },
  }),
  deleteAlert: (id: string): Action => ({
    url: `saved_searches/${id}/`,
    options: { method: 'DELETE', isJsonResponse: false },
  }),
};
