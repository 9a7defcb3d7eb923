import { type Action, readUser, type UserRecord } from '@/library';
import { actions } from '@/store/slices/session';

/** Fetches the member's own user record, to check the outcome of a change after a lost response. */
export const FETCH_CURRENT_USER = {
  action: (): Action => ({ url: 'me/' }),
  store: ({ users: [user] }: { users: UserRecord[] }) => actions.updateUser(readUser(user)),
};
