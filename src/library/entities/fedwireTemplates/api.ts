/*
 * Describes the requests that list and delete wire templates.
 */
import type { Action } from '../../requests/action';

export const API = {
  fetchTemplates: (): Action => ({ url: 'fedwire_templates/', options: { method: 'GET' } }),
  // Encoding keeps an id with a slash in one path segment.
  deleteTemplate: (id: string): Action => ({
    url: `fedwire_templates/${encodeURIComponent(id)}/`,
    options: { method: 'DELETE', isJsonResponse: false },
  }),
};
