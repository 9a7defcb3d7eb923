import { type Action, readUser, type UserRecord } from '@/library';
import { actions } from '@/store/slices/session';

/** Asks what the bank has of the member, which tells what became of a change to it. */
export const FETCH_CURRENT_USER = {
  action: (): Action => ({ url: 'me/' }),
  store: ({ users: [user] }: { users: UserRecord[] }) => actions.updateUser(readUser(user)),
};
