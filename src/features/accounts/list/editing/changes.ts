import type { Account } from '@/library';

export const EditMode = { NONE: 'none', FAVORITE: 'favorite', HIDE: 'hide' } as const;
export type EditMode = (typeof EditMode)[keyof typeof EditMode];

type EditedAccount = Pick<Account, 'id' | 'favorited' | 'hidden'>;

const FIELDS = { none: undefined, favorite: 'favorited', hide: 'hidden' } as const;

/** What the member has changed in one stay in a mode: the new values, by account, of those that aren't as stored. */
export type Changes = ReadonlyMap<string, boolean>;

/** Whether the account is a favourite, or hidden, as stored. */
export function getStoredEditFlag(mode: EditMode, account: EditedAccount): boolean {
  const field = FIELDS[mode];
  return field !== undefined && Boolean(account[field]);
}

/** The changes with one more. An account that is as it was has none. */
export function toggle(changes: Changes, mode: EditMode, account: EditedAccount): Changes {
  const stored = getStoredEditFlag(mode, account);
  const value = !(changes.get(account.id) ?? stored);
  const next = new Map(changes);
  if (value === stored) {
    next.delete(account.id);
  } else {
    next.set(account.id, value);
  }
  return next;
}

/** What is sent for each account. */
export function createPayloads(changes: Changes, mode: EditMode): [accountId: string, payload: object][] {
  const field = FIELDS[mode];
  return field ? Array.from(changes, ([accountId, value]) => [accountId, { [field]: value }]) : [];
}
