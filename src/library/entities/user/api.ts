import type { Action } from '../../requests/action';
import type { UserRecord } from './user';

export interface UserReply {
  /** Holds the signed-in user alone. */
  users: UserRecord[];
}

export const API = {
  fetch: (): Action => ({ url: 'me/', options: { method: 'GET' } }),
};
