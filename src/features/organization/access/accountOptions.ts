import { Account, type AccountRecord, createDeepEqualSelector, selectInternalAccounts } from '@/library';
import { selectExternalAccounts } from '@/store/selectors/accounts';

/** A row of a checklist: an account by its id, or a permission by the kind of object that it is about. */
export interface AccessOption {
  id: string;
  label: string;
  selected: boolean;
  disabled: boolean;
}

/** By name, since banks list accounts in any order. Nothing may change places under the finger while they are refreshed. */
const toOptions = (records: AccountRecord[]) =>
  records
    .map((record) => ({ id: record.id, label: Account.deserialize(record).getShortDescription() }))
    .sort((one, other) => one.label.localeCompare(other.label));

export const selectAccountOptions = createDeepEqualSelector([selectInternalAccounts], toOptions);
export const selectExternalAccountOptions = createDeepEqualSelector([selectExternalAccounts], toOptions);
