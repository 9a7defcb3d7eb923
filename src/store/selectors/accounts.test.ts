/*
 * Checks which accounts the selectors offer for lists, pickers and transfers, and when a transfer
 * or an external account is possible. `createState` fills a real store through the library's
 * actions and then replaces the institution's settings in a copy of its state. Its defaults allow
 * transfers in both directions, so a test passes only the settings that it is about. Most results
 * are groups, which `idsOf` flattens to account ids for the comparison.
 */
import { createTestStore } from 'testing/renderApp';
import { type AccountGroup, type AccountRecord, accountsActions, userActions } from '@/library';
import {
  selectAccountName,
  selectBillPaySourceAccounts,
  selectCanAddExternalDestination,
  selectCanAddExternalSource,
  selectCanTransfer,
  selectDepositDestinationAccounts,
  selectGroupedAccounts,
  selectHomeAccounts,
  selectTransferDestinationAccounts,
  selectTransferDestinationAccountsForAccount,
  selectTransferSourceAccounts,
  selectVisibleAccountsById,
} from './accounts';

/**
 * Shared by the checking accounts, so that a missing id is explained by another property or a
 * setting, not by a feature.
 */
const FEATURES = ['transfer_source', 'transfer_destination', 'ach_source', 'ach_destination', 'deposit_destination'];

/**
 * `more` is spread last and can replace any default, including the whole feature list. The id
 * doubles as the name.
 */
function checking(id: string, more: Partial<AccountRecord> = {}): AccountRecord {
  const product = { type: 'checking' };
  return { id, name: id, source: 'institution', verified: true, features: FEATURES, product, ...more };
}

/**
 * The accounts after the first each differ from it in one property, after which they are named.
 */
const ACCOUNTS = [
  checking('a'),
  checking('hidden', { hidden: true }),
  checking('unverified', { verified: false }),
  checking('elsewhere', { source: 'external' }),
];

/**
 * A setting that is left out takes its default from `createState`. One that is given replaces the
 * default completely: `features: { ach: true }` also drops the permission to add external
 * accounts.
 */
interface Settings {
  accounts?: AccountRecord[];
  features?: Record<string, unknown>;
  institution?: Record<string, boolean>;
}

function createState({
  accounts = ACCOUNTS,
  features = { ach: true, internal_transfers: true, 'merlow.ExternalAccount_permission': '*' },
  institution,
}: Settings = {}) {
  const store = createTestStore();
  // `accounts.didFetch` has to be set in the resulting state. Otherwise
  // `selectHasTransferDestination` returns true early, and the cases with a single account
  // couldn't give false.
  store.dispatch(accountsActions.receive({ accounts }, true));
  store.dispatch(userActions.upsert({ id: 'ada', features }));
  const state = store.getState();
  const data = institution ?? { ach_allows_push: true, ach_allows_pull: true };
  return { ...state, institution: { ...state.institution, data } };
}

/**
 * Keeps the order of the groups and of the ids in them, so the tests also check the sorting.
 */
const idsOf = (groups: AccountGroup[]) => groups.flatMap(({ accountIds }) => accountIds);

test('account pickers exclude unverified accounts, and account lists exclude hidden accounts', () => {
  const state = createState();
  expect(idsOf(selectTransferSourceAccounts(state))).toEqual(['a', 'hidden', 'elsewhere']);
  expect(idsOf(selectTransferDestinationAccounts(state))).toEqual(['a', 'hidden', 'elsewhere']);
  expect(idsOf(selectBillPaySourceAccounts(state))).toEqual(['a', 'hidden']);
  expect(idsOf(selectDepositDestinationAccounts(state))).toEqual(['a', 'hidden', 'elsewhere']);
  // The account list doesn't filter by `verified`, but leaves out external accounts, unlike the
  // map of visible accounts below.
  expect(idsOf(selectGroupedAccounts(state))).toEqual(['a', 'unverified']);
  expect(Object.keys(selectVisibleAccountsById(state))).toEqual(['a', 'unverified', 'elsewhere']);
});

test('the source account of a transfer is not offered as the destination, and vice versa', () => {
  const state = createState();
  expect(idsOf(selectTransferSourceAccounts(state, 'a'))).toEqual(['hidden', 'elsewhere']);
  expect(idsOf(selectTransferDestinationAccountsForAccount(state, 'elsewhere'))).toEqual(['a', 'hidden']);
  // An unknown id excludes nothing, as if no destination had been given.
  expect(idsOf(selectTransferSourceAccounts(state, 'gone'))).toEqual(['a', 'hidden', 'elsewhere']);
});

// The second case leaves out `internal_transfers`. The selector only asks whether the feature is
// disabled, so a missing one counts as allowed.
test.each<[string, Settings['features'], expected: string[]]>([
  ['excluded if the institution disables them', { ach: true, internal_transfers: false }, ['elsewhere']],
  ['allowed by default', { ach: true }, ['hidden', 'elsewhere']],
])('transfers between internal accounts are %s', (_name, features, expected) => {
  const state = createState({ features });
  expect(idsOf(selectTransferDestinationAccountsForAccount(state, 'a'))).toEqual(expected);
});

// A pull brings money in from the other bank and a push sends it there, so each setting affects
// only one of the two lists.
test.each<[string, pull: boolean, push: boolean, from: string[], to: string[]]>([
  ['a source if only ACH pull is allowed', true, false, ['a', 'hidden', 'elsewhere'], ['a', 'hidden']],
  ['a destination if only ACH push is allowed', false, true, ['a', 'hidden'], ['a', 'hidden', 'elsewhere']],
])('an external account can only be %s', (_name, ach_allows_pull, ach_allows_push, from, to) => {
  const state = createState({ institution: { ach_allows_pull, ach_allows_push } });
  expect(idsOf(selectTransferSourceAccounts(state))).toEqual(from);
  expect(idsOf(selectTransferDestinationAccounts(state))).toEqual(to);
});

/**
 * Replaces the features of `checking`, so the loan can receive money but not send it. With 'a' as
 * the other account, the only possible transfer is from 'a' to the loan.
 */
const LOAN = { product: { type: 'loan' }, features: ['transfer_destination'] };
const WITH_LOANS = { enable_loans_in_transfer_flow: true };

// Empty `features` also switch off ACH, so that no external account can be added and the result
// depends on the given accounts alone. Without accounts the result is false even with the default
// permission, because there is no id to check.
test.each<[string, Settings, canTransfer: boolean]>([
  ['possible between two accounts', { accounts: [checking('a'), checking('b')], features: {} }, true],
  ['impossible with a single account', { accounts: [checking('a')], features: {} }, false],
  ['possible with a single account if the member can add another', { accounts: [checking('a')] }, true],
  [
    'impossible with a single account if the member has no permission to add another',
    { accounts: [checking('a')], features: { ach: true } },
    false,
  ],
  ['impossible without accounts', { accounts: [] }, false],
  [
    'impossible to a loan if loans are excluded from transfers',
    { accounts: [checking('a'), checking('b', LOAN)], features: {} },
    false,
  ],
  [
    'possible to a loan if loans are included in transfers',
    { accounts: [checking('a'), checking('b', LOAN)], features: WITH_LOANS },
    true,
  ],
])('a transfer is %s', (_name, settings, canTransfer) => {
  expect(selectCanTransfer(createState(settings))).toBe(canTransfer);
});

// The permission of the member is checked in `selectHasTransferDestination` and
// `selectHasTransferSource`, not in the two selectors tested here.
test.each<[string, Settings, other: string | undefined, canAdd: boolean]>([
  ['can be added if the ACH feature and the institution allow it', {}, undefined, true],
  ['can be added for a transfer with an internal account', {}, 'a', true],
  ['can not be added for a transfer with another external account', {}, 'elsewhere', false],
  ['can be added regardless of the permissions of the member', { features: { ach: true } }, undefined, true],
  ['can not be added without the ACH feature', { features: {} }, undefined, false],
  ['can not be added without the setting of the institution', { institution: {} }, undefined, false],
])('an external account %s', (_name, settings, other, canAdd) => {
  const state = createState(settings);
  expect(selectCanAddExternalSource(state, other)).toBe(canAdd);
  expect(selectCanAddExternalDestination(state, other)).toBe(canAdd);
});

test('the home screen shows the favourite accounts, or all accounts if there are no favourites', () => {
  // Puts the header before the ids, so that one comparison covers both.
  const idsAtHome = (state: Parameters<typeof selectHomeAccounts>[0]) => {
    const { header, accounts } = selectHomeAccounts(state);
    return [header, ...accounts.map(({ id }) => id)];
  };
  expect(idsAtHome(createState())).toEqual(['Accounts', 'a', 'unverified']);
  const accounts = [...ACCOUNTS, checking('best', { favorited: true })];
  // A single favourite replaces the whole list, so 'a' and 'unverified' disappear.
  expect(idsAtHome(createState({ accounts }))).toEqual(['Favorite accounts', 'best']);
});

test('the name of an account is its nickname, or else its name, and empty for an unknown account', () => {
  const state = createState({ accounts: [checking('a'), checking('b', { nickname: 'Fun' })] });
  expect(['a', 'b', 'gone'].map((id) => selectAccountName(state, id))).toEqual(['a', 'Fun', '']);
});
