import type { Account } from '@/library';

export const EditMode = { NONE: 'none', FAVORITE: 'favorite', HIDE: 'hide' } as const;
export type EditMode = (typeof EditMode)[keyof typeof EditMode];

type EditedAccount = Pick<Account, 'id' | 'favorited' | 'hidden'>;

const FIELDS = { none: undefined, favorite: 'favorited', hide: 'hidden' } as const;

/** New values by account id. Contains only accounts whose value differs from the stored one. */
export type Changes = ReadonlyMap<string, boolean>;

/** True if the account is stored as a favourite or as hidden, depending on the edit mode. */
export function getStoredValueForMode(mode: EditMode, account: EditedAccount): boolean {
  const field = FIELDS[mode];
  return field !== undefined && Boolean(account[field]);
}

/** Returns a copy of the changes in which the account's value is inverted. */
export function toggle(changes: Changes, mode: EditMode, account: EditedAccount): Changes {
  const stored = getStoredValueForMode(mode, account);
  const value = !(changes.get(account.id) ?? stored);
  const next = new Map(changes);
  if (value === stored) {
    next.delete(account.id);
  } else {
    next.set(account.id, value);
  }
  return next;
}

export function createPayloads(changes: Changes, mode: EditMode): [accountId: string, payload: object][] {
  const field = FIELDS[mode];
  return field ? Array.from(changes, ([accountId, value]) => [accountId, { [field]: value }]) : [];
}
