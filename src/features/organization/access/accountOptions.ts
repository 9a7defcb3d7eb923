import { Account, type AccountRecord, createDeepEqualSelector, selectInternalAccounts } from '@/library';
import { selectExternalAccounts } from '@/store/selectors/accounts';

/** Props of a checkbox. `id` is the id of an account, or the model of a permission. */
export interface AccessOption {
  id: string;
  label: string;
  selected: boolean;
  disabled: boolean;
}

/** Sorts the accounts by name, because the bank's order can change and rows must not move during a refresh. */
const toOptions = (records: AccountRecord[]) =>
  records
    .map((record) => ({ id: record.id, label: Account.deserialize(record).getShortDescription() }))
    .sort((one, other) => one.label.localeCompare(other.label));

export const selectAccountOptions = createDeepEqualSelector([selectInternalAccounts], toOptions);
export const selectExternalAccountOptions = createDeepEqualSelector([selectExternalAccounts], toOptions);
