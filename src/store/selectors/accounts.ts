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

/** Returns the institution's visible accounts, grouped and sorted for the account list. */
export const selectGroupedAccounts = createDeepEqualSelector(
  [selectBAccounts, selectAccountSorting],
  (accounts, sorting) =>
    createGroups(
      accounts.filter((account) => account.isInternal() && !account.hidden),
      sorting,
    ),
);

/** Returns the favourite accounts, or all accounts if the member has no favourites. */
export const selectHomeAccounts = createDeepEqualSelector([selectGroupedAccounts], (groups) => {
  const favorites = groups.find(({ title }) => title === 'Favorites');
  return favorites
    ? { header: 'Favorite accounts', accounts: favorites.accounts }
    : { header: 'Accounts', accounts: groups.flatMap(({ accounts }) => accounts) };
});

// Transfers to and from other banks need the ACH feature, and the institution must allow their direction.

const selectIsAchEnabled = (state: LibraryState) => isFeatureEnabled(selectFeatures(state), { or: 'ach' });

function selectIsAchPullAllowed(state: LibraryState): boolean {
  return Boolean(selectInstitution(state)?.ach_allows_pull) && selectIsAchEnabled(state);
}

function selectIsAchPushAllowed(state: LibraryState): boolean {
  return Boolean(selectInstitution(state)?.ach_allows_push) && selectIsAchEnabled(state);
}

/** True unless the institution disables transfers between its own accounts. */
function selectAreInternalTransfersAllowed(state: LibraryState): boolean {
  return !isFeatureDisabled(selectFeatures(state), 'internal_transfers');
}

/** True if a loan can be the destination of a transfer. */
function selectCanTransferToLoans(state: LibraryState): boolean {
  return isFeatureEnabled(selectFeatures(state), { or: 'enable_loans_in_transfer_flow' });
}

/** Returns the verified accounts for account pickers, including those that are hidden in the account list. */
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

/** Returns the accounts that can send money to the given destination, or to any account if it is undefined. */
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

/** Returns the accounts that can receive money from the given source, or from any account if it is undefined. */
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

/** True for an external account. Transfers between two external accounts aren't possible. */
function isExternal(state: LibraryState, id: AccountId): boolean {
  return Boolean(Account.getAccountFromId(id, selectPickableAccounts(state))?.isExternal());
}

export function selectCanAddExternalSource(state: LibraryState, destinationId?: AccountId): boolean {
  return selectIsAchPullAllowed(state) && !isExternal(state, destinationId);
}

export function selectCanAddExternalDestination(state: LibraryState, sourceId?: AccountId): boolean {
  return selectIsAchPushAllowed(state) && !isExternal(state, sourceId);
}

const selectMayAddExternal = (state: LibraryState) =>
  selectFeatureEquals(state, ...PERMISSION.BUSINESS_FEATURES.ADD_EXTERNAL_ACCOUNT);

// A transfer needs two accounts. While the accounts are loading, these selectors return true, because a second account
// may still arrive.

/** True if this account can send money to another account, or to an external one that the member can add. */
export function selectHasTransferDestination(state: LibraryState, sourceId: string): boolean {
  return (
    !state.accounts.didFetch ||
    selectTransferDestinationAccountsForAccount(state, sourceId, selectCanTransferToLoans(state)).length > 0 ||
    (selectMayAddExternal(state) && selectCanAddExternalDestination(state, sourceId))
  );
}

/** True if this account can receive money from another account, or from an external one that the member can add. */
export function selectHasTransferSource(state: LibraryState, destinationId: string): boolean {
  return (
    !state.accounts.didFetch ||
    selectTransferSourceAccounts(state, destinationId).length > 0 ||
    (selectMayAddExternal(state) && selectCanAddExternalSource(state, destinationId))
  );
}

/** True if at least one account can send or receive a transfer. */
export function selectCanTransfer(state: LibraryState): boolean {
  const destinations = selectTransferDestinationAccountsForAccount(state, undefined, selectCanTransferToLoans(state));
  return (
    listIds(selectTransferSourceAccounts(state)).some((id) => selectHasTransferDestination(state, id)) ||
    listIds(destinations).some((id) => selectHasTransferSource(state, id))
  );
}

/** True if an internal account other than the loan itself can pay the loan. */
export function selectHasLoanPaymentSource(state: LibraryState, loanId: string): boolean {
  return !state.accounts.didFetch || listIds(selectInternalSourceAccounts(state)).some((id) => id !== loanId);
}
