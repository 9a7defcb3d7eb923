import type { AccountRecord } from '@/library';

type LabelledAccount = Pick<AccountRecord, 'name' | 'nickname' | 'number' | 'source'>;

export function accountIsExternal({ source }: Pick<AccountRecord, 'source'>): boolean {
  return source === 'external';
}

/** Returns the account's name, followed by its number unless the member has set a nickname. */
export function getAccountName(account: LabelledAccount | null | undefined, { number = true } = {}): string {
  if (!account) {
    return '(account removed)';
  }
  const { nickname } = account;
  const name = account.name || nickname || '';
  if (nickname || !number || !account.number) {
    return name;
  }
  return `${name} (${accountIsExternal(account) ? '*' : ''}${account.number})`;
}

/** Compare function that sorts external accounts last, and otherwise by label. */
export function sortAccounts(one: LabelledAccount, other: LabelledAccount): number {
  if (one.source !== other.source) {
    return accountIsExternal(one) ? 1 : -1;
  }
  const [label, otherLabel] = [getAccountName(one), getAccountName(other)];
  return label === otherLabel ? 0 : label < otherLabel ? -1 : 1;
}
