import type { Action } from '../../requests/action';

/** A search over new transactions, of whose finds the member is told. */
export interface CustomAlertPayload {
  model: string;
  /** How the member is told: "push", "sms" or "email". */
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
