/*
 * Describes the request for an organization's users, escaping the id for the path.
 */
import type { Action } from '../../requests/action';

export const API = {
  fetchUsers: (organizationId: string): Action => ({
    url: `organizations/${encodeURIComponent(organizationId)}/users`,
    options: { method: 'GET' },
  }),
};
