import type { Action } from '../../requests/action';

export const API = {
  fetchTemplates: (): Action => ({ url: 'fedwire_templates/', options: { method: 'GET' } }),
};
