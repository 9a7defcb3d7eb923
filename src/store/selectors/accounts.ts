import {
  Account,
  type AccountGroup,
  type AccountRecord,
  createDeepEqualSelector,
  createGroups,
  getValidTransferDestinations,
  getValidTransferSources,
  isFeatureDisabled,
  isFeatureEnabled,
  type LibraryState,
  PERMISSION,
  selectAccountSorting,
  selectAccountsById,
  selectAllAccounts,
  selectBAccounts,
  selectFeatureEquals,
  selectFeatures,
  selectInstitution,
  selectInternalAccounts,
} from '@/library';

type AccountId = string | null | undefined;

const selectAccountId = (_state: LibraryState, id?: AccountId) => id;

export function outputAccount(byId: Record<string, AccountRecord>, id: AccountId): AccountRecord | undefined {
  return id ? byId[id] : undefined;
}

export const selectAccount = (state: LibraryState, id: AccountId) => outputAccount(selectAccountsById(state), id);
export const selectExternalAccount = selectAccount;

export function selectAccountName(state: LibraryState, id: AccountId): string {
  const account = selectAccount(state, id);
  return account?.nickname || account?.name || '';
}

export const selectAccountCount = (state: LibraryState) => selectAllAccounts(state).length;

export const selectVisibleAccountsById = createDeepEqualSelector(
  [selectAccountsById],
  (byId): Record<string, AccountRecord> => Object.fromEntries(Object.entries(byId).filter(([, { hidden }]) => !hidden)),
);

export const selectExternalAccounts = createDeepEqualSelector([selectAllAccounts], (records) =>
  records.filter(({ source }) => source !== 'institution'),
);

export const selectExternalUnverifiedAccounts = createDeepEqualSelector([selectExternalAccounts], (records) =>
  records.filter(({ state }) => state === 'pending'),
);

export const selectHiddenAccountIds = createDeepEqualSelector([selectInternalAccounts], (records) =>
  records.filter(({ hidden }) => hidden).map(({ id }) => id),
);

/** The institution's accounts as the account list shows them. */
export const selectGroupedAccounts = createDeepEqualSelector(
  [selectBAccounts, selectAccountSorting],
  (accounts, sorting) =>
    createGroups(
      accounts.filter((account) => account.isInternal() && !account.hidden),
      sorting,
    ),
);

/** The favourites, or all accounts of a member who has none. */
export const selectHomeAccounts = createDeepEqualSelector([selectGroupedAccounts], (groups) => {
  const favorites = groups.find(({ title }) => title === 'Favorites');
  return favorites
    ? { header: 'Favorite accounts', accounts: favorites.accounts }
    : { header: 'Accounts', accounts: groups.flatMap(({ accounts }) => accounts) };
});

// The institution's setting and the feature must both allow that money moves to or from another institution.

const selectIsAchEnabled = (state: LibraryState) => isFeatureEnabled(selectFeatures(state), { or: 'ach' });

function selectIsAchPullAllowed(state: LibraryState): boolean {
  return Boolean(selectInstitution(state)?.ach_allows_pull) && selectIsAchEnabled(state);
}

function selectIsAchPushAllowed(state: LibraryState): boolean {
  return Boolean(selectInstitution(state)?.ach_allows_push) && selectIsAchEnabled(state);
}

/** Whoever picks accounts may move money between their own, unless the institution forbids it. */
function selectAreInternalTransfersAllowed(state: LibraryState): boolean {
  return !isFeatureDisabled(selectFeatures(state), 'internal_transfers');
}

/** Whether loans are offered among the destinations of a transfer. */
function selectCanTransferToLoans(state: LibraryState): boolean {
  return isFeatureEnabled(selectFeatures(state), { or: 'enable_loans_in_transfer_flow' });
}

/**
 * What the pickers choose from: verified accounts only, and also those that the member hid from the home screen and the
 * account list.
 */
const selectPickableAccounts = createDeepEqualSelector([selectBAccounts], (accounts) =>
  accounts
    .filter(({ verified }) => verified)
    .map((account) => (account.hidden ? new Account({ ...account, hidden: false }) : account)),
);

const listIds = (groups: AccountGroup[]) => groups.flatMap(({ accountIds }) => accountIds);

function createAccountGroupsSelector(isOffered: (account: Account) => boolean) {
  return createDeepEqualSelector([selectPickableAccounts, selectAccountSorting], (accounts, sorting) =>
    createGroups(accounts.filter(isOffered), sorting),
  );
}

export const selectInternalSourceAccounts = createAccountGroupsSelector(
  (account) => account.isInternal() && account.isValidTransferSource(),
);
export const selectBillPaySourceAccounts = createAccountGroupsSelector((account) => account.isValidBillpaySource());
export const selectDepositDestinationAccounts = createAccountGroupsSelector(({ features }) =>
  features.includes('deposit_destination'),
);

/** From where money can move to the chosen destination, or anywhere when none is chosen. */
export const selectTransferSourceAccounts = createDeepEqualSelector(
  [
    selectPickableAccounts,
    selectAccountId,
    selectIsAchPullAllowed,
    selectAreInternalTransfersAllowed,
    selectAccountSorting,
  ],
  (accounts, destinationId, isAchPullAllowed, areInternalTransfersAllowed, sorting) =>
    createGroups(
      getValidTransferSources(accounts, destinationId, areInternalTransfersAllowed, isAchPullAllowed),
      sorting,
    ),
);

/** To where money can move from the chosen source, or from anywhere when none is chosen. */
export const selectTransferDestinationAccountsForAccount = createDeepEqualSelector(
  [
    selectPickableAccounts,
    selectAccountId,
    selectIsAchPushAllowed,
    selectAreInternalTransfersAllowed,
    (_state: LibraryState, _sourceId?: AccountId, areLoansAllowed = true) => areLoansAllowed,
    selectAccountSorting,
  ],
  (accounts, sourceId, isAchPushAllowed, areInternalTransfersAllowed, areLoansAllowed, sorting) =>
    createGroups(
      getValidTransferDestinations(accounts, isAchPushAllowed, sourceId, areInternalTransfersAllowed, areLoansAllowed),
      sorting,
    ),
);

export const selectTransferDestinationAccounts = (state: LibraryState) =>
  selectTransferDestinationAccountsForAccount(state);

/** Money can't move between two accounts that are both elsewhere. */
function isExternal(state: LibraryState, id: AccountId): boolean {
  return Boolean(Account.getAccountFromId(id, selectPickableAccounts(state))?.isExternal());
}

export function selectCanAddExternalSource(state: LibraryState, destinationId?: AccountId): boolean {
  return selectIsAchPullAllowed(state) && !isExternal(state, destinationId);
}

export function selectCanAddExternalDestination(state: LibraryState, sourceId?: AccountId): boolean {
  return selectIsAchPushAllowed(state) && !isExternal(state, sourceId);
}

/** True if the drawer of a transfer's accounts lets this member add an external one, where the institution allows it. */
const selectMayAddExternal = (state: LibraryState) =>
  selectFeatureEquals(state, ...PERMISSION.BUSINESS_FEATURES.ADD_EXTERNAL_ACCOUNT);

// No account is both sides of a transfer, so one that can be either needs another. Until the bank has told of all
// accounts, there may be one.

/** Whether there is an account to which money can move from this one, or the member may add one. */
export function selectHasTransferDestination(state: LibraryState, sourceId: string): boolean {
  return (
    !state.accounts.didFetch ||
    selectTransferDestinationAccountsForAccount(state, sourceId, selectCanTransferToLoans(state)).length > 0 ||
    (selectMayAddExternal(state) && selectCanAddExternalDestination(state, sourceId))
  );
}

/** The same for money that moves to this account. */
export function selectHasTransferSource(state: LibraryState, destinationId: string): boolean {
  return (
    !state.accounts.didFetch ||
    selectTransferSourceAccounts(state, destinationId).length > 0 ||
    (selectMayAddExternal(state) && selectCanAddExternalSource(state, destinationId))
  );
}

/** Whether a transfer that begins without any account can be finished. */
export function selectCanTransfer(state: LibraryState): boolean {
  const destinations = selectTransferDestinationAccountsForAccount(state, undefined, selectCanTransferToLoans(state));
  return (
    listIds(selectTransferSourceAccounts(state)).some((id) => selectHasTransferDestination(state, id)) ||
    listIds(destinations).some((id) => selectHasTransferSource(state, id))
  );
}

/** Whether another account here can pay this loan. A line of credit can pay others. */
export function selectHasLoanPaymentSource(state: LibraryState, loanId: string): boolean {
  return !state.accounts.didFetch || listIds(selectInternalSourceAccounts(state)).some((id) => id !== loanId);
}
