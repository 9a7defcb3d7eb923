/*
 * Defines the request that fetches the signed-in user and the shape of its reply.
 */
import type { Action } from '../../requests/action';
import type { UserRecord } from './user';

export interface UserReply {
  /** Contains only the signed-in user. */
  users: UserRecord[];
}

export const API = {
  fetch: (): Action => ({ url: 'me/', options: { method: 'GET' } }),
};
