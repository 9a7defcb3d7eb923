import type { Action } from '../../requests/action';

export const API = {
  fetchRecipients: (): Action => ({ url: 'recipients/', options: { method: 'GET' } }),
};
