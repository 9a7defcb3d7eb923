import { Account, type AccountRecord, createDeepEqualSelector, selectInternalAccounts } from '@/library';
import { selectExternalAccounts } from '@/store/selectors/accounts';

/** A row of a checklist: an account by its id, or a permission by the kind of object that it is about. */
export interface AccessOption {
  id: string;
  label: string;
  selected: boolean;
}

const toOption = (record: AccountRecord) => ({
  id: record.id,
  label: Account.deserialize(record).getShortDescription(),
});

export const selectAccountOptions = createDeepEqualSelector([selectInternalAccounts], (records) =>
  records.map(toOption),
);
export const selectExternalAccountOptions = createDeepEqualSelector([selectExternalAccounts], (records) =>
  records.map(toOption),
);
