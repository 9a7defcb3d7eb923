import {
  Account,
  type AccountRecord,
  createDeepEqualSelector,
  createGroups,
  getValidTransferDestinations,
  getValidTransferSources,
  isFeatureDisabled,
  isFeatureEnabled,
  type LibraryState,
  selectAccountSorting,
  selectAccountsById,
  selectAllAccounts,
  selectBAccounts,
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

/**
 * What the pickers choose from: verified accounts only, and also those that the member hid from the home screen and the
 * account list.
 */
const selectPickableAccounts = createDeepEqualSelector([selectBAccounts], (accounts) =>
  accounts
    .filter(({ verified }) => verified)
    .map((account) => (account.hidden ? new Account({ ...account, hidden: false }) : account)),
);

function createPicker(isOffered: (account: Account) => boolean) {
  return createDeepEqualSelector([selectPickableAccounts, selectAccountSorting], (accounts, sorting) =>
    createGroups(accounts.filter(isOffered), sorting),
  );
}

export const selectInternalSourceAccounts = createPicker(
  (account) => account.isInternal() && account.isValidTransferSource(),
);
export const selectBillPaySourceAccounts = createPicker((account) => account.isValidBillpaySource());
export const selectDepositDestinationAccounts = createPicker(({ features }) =>
  features.includes('deposit_destination'),
);

/** From where money can move to the chosen destination, or anywhere when none is chosen. */
export const selectTransferSourceAccounts = createDeepEqualSelector(
  [selectPickableAccounts, selectAccountId, selectAreInternalTransfersAllowed, selectAccountSorting],
  (accounts, destinationId, areInternalTransfersAllowed, sorting) =>
    createGroups(getValidTransferSources(accounts, destinationId, areInternalTransfersAllowed), sorting),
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
