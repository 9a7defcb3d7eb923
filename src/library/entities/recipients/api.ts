import type { Action } from '../../requests/action';

export const API = {
  fetchRecipients: (): Action => ({ url: 'recipients/', options: { method: 'GET' } }),
  deleteRecipient: (id: string): Action => ({
    url: `recipients/${encodeURIComponent(id)}/`,
    options: { method: 'DELETE', isJsonResponse: false },
  }),
};
