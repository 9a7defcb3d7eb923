import {
  Account,
  type AccountRecord,
  createDeepEqualSelector,
  MODEL_STR_NAMES,
  selectInternalAccounts,
} from '@/library';
import { selectExternalAccounts } from '@/store/selectors/accounts';
import { getAccessLevel, type JoinedUser, selectOrgUser } from '../people/orgUsers';
import { ADD_EXTERNAL_ACCOUNT_PERM, holdsGrant } from './permissions';

/** A row of a checklist: an account by its id, or a permission by the kind of object that it is about. */
export interface AccessOption {
  id: string;
  label: string;
  selected: boolean;
}

const toOption = (record: AccountRecord): AccessOption => ({
  id: record.id,
  label: Account.deserialize(record).getShortDescription(),
  selected: false,
});

export const selectAccountOptions = createDeepEqualSelector([selectInternalAccounts], (records) =>
  records.map(toOption),
);
export const selectExternalAccountOptions = createDeepEqualSelector([selectExternalAccounts], (records) =>
  records.map(toOption),
);

/** Ticks what a role names. An administrator needs no account named, so nothing is ticked for them. */
function tick(options: AccessOption[], user: JoinedUser | null, model: string): AccessOption[] {
  if (!user || getAccessLevel(user) === 'Admin') {
    return options;
  }
  const granted = user.role?.permissions?.filter(({ model_str }) => model_str === model).map(({ uuid }) => uuid);
  return options.map((option) => ({ ...option, selected: Boolean(granted?.includes(option.id)) }));
}

export const selectAccountOptionsByUsersRole = createDeepEqualSelector(
  [selectAccountOptions, selectOrgUser],
  (options, user) => tick(options, user, MODEL_STR_NAMES.ACCOUNT),
);

/** Whoever may add external accounts may use all of them. */
export const selectExternalAccountOptionsByUsersRole = createDeepEqualSelector(
  [selectExternalAccountOptions, selectOrgUser],
  (options, user) =>
    user && getAccessLevel(user) !== 'Admin' && holdsGrant(user.role, ADD_EXTERNAL_ACCOUNT_PERM)
      ? options.map((option) => ({ ...option, selected: true }))
      : tick(options, user, MODEL_STR_NAMES.EXTERNAL_ACCOUNT),
);
