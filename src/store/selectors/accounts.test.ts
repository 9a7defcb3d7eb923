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

const FEATURES = ['transfer_source', 'transfer_destination', 'ach_source', 'ach_destination', 'deposit_destination'];

function checking(id: string, more: Partial<AccountRecord> = {}): AccountRecord {
  const product = { type: 'checking' };
  return { id, name: id, source: 'institution', verified: true, features: FEATURES, product, ...more };
}

const ACCOUNTS = [
  checking('a'),
  checking('hidden', { hidden: true }),
  checking('unverified', { verified: false }),
  checking('elsewhere', { source: 'external' }),
];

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
  store.dispatch(accountsActions.receive({ accounts }, true));
  store.dispatch(userActions.upsert({ id: 'ada', features }));
  const state = store.getState();
  const data = institution ?? { ach_allows_push: true, ach_allows_pull: true };
  return { ...state, institution: { ...state.institution, data } };
}

const idsOf = (groups: AccountGroup[]) => groups.flatMap(({ accountIds }) => accountIds);

test('pickers offer hidden accounts but no unverified ones; lists do the opposite', () => {
  const state = createState();
  expect(idsOf(selectTransferSourceAccounts(state))).toEqual(['a', 'hidden', 'elsewhere']);
  expect(idsOf(selectTransferDestinationAccounts(state))).toEqual(['a', 'hidden', 'elsewhere']);
  expect(idsOf(selectBillPaySourceAccounts(state))).toEqual(['a', 'hidden']);
  expect(idsOf(selectDepositDestinationAccounts(state))).toEqual(['a', 'hidden', 'elsewhere']);
  expect(idsOf(selectGroupedAccounts(state))).toEqual(['a', 'unverified']);
  expect(Object.keys(selectVisibleAccountsById(state))).toEqual(['a', 'unverified', 'elsewhere']);
});

test('the other side of a transfer is left out', () => {
  const state = createState();
  expect(idsOf(selectTransferSourceAccounts(state, 'a'))).toEqual(['hidden', 'elsewhere']);
  expect(idsOf(selectTransferDestinationAccountsForAccount(state, 'elsewhere'))).toEqual(['a', 'hidden']);
  expect(idsOf(selectTransferSourceAccounts(state, 'gone'))).toEqual(['a', 'hidden', 'elsewhere']);
});

test.each<[string, Settings['features'], expected: string[]]>([
  ['may forbid', { ach: true, internal_transfers: false }, ['elsewhere']],
  ['allows, unless it says otherwise,', { ach: true }, ['hidden', 'elsewhere']],
])('an institution %s transfers between own accounts', (_name, features, expected) => {
  const state = createState({ features });
  expect(idsOf(selectTransferDestinationAccountsForAccount(state, 'a'))).toEqual(expected);
});

test.each<[string, pull: boolean, push: boolean, from: string[], to: string[]]>([
  ['in', true, false, ['a', 'hidden', 'elsewhere'], ['a', 'hidden']],
  ['out', false, true, ['a', 'hidden'], ['a', 'hidden', 'elsewhere']],
])('an institution may let money %s only', (_name, ach_allows_pull, ach_allows_push, from, to) => {
  const state = createState({ institution: { ach_allows_pull, ach_allows_push } });
  expect(idsOf(selectTransferSourceAccounts(state))).toEqual(from);
  expect(idsOf(selectTransferDestinationAccounts(state))).toEqual(to);
});

const LOAN = { product: { type: 'loan' }, features: ['transfer_destination'] };
const WITH_LOANS = { enable_loans_in_transfer_flow: true };

test.each<[string, Settings, canTransfer: boolean]>([
  ['two accounts', { accounts: [checking('a'), checking('b')], features: {} }, true],
  ['a single account', { accounts: [checking('a')], features: {} }, false],
  ['a single account and the right to add another', { accounts: [checking('a')] }, true],
  [
    'a single account where only colleagues may add another',
    { accounts: [checking('a')], features: { ach: true } },
    false,
  ],
  ['none, as nobody moves money between two others', { accounts: [] }, false],
  ['a loan that transfers do not pay', { accounts: [checking('a'), checking('b', LOAN)], features: {} }, false],
  ['a loan that transfers pay', { accounts: [checking('a'), checking('b', LOAN)], features: WITH_LOANS }, true],
])('a transfer can or can’t be finished with %s', (_name, settings, canTransfer) => {
  expect(selectCanTransfer(createState(settings))).toBe(canTransfer);
});

test.each<[string, Settings, other: string | undefined, canAdd: boolean]>([
  ['with both permissions', {}, undefined, true],
  ['for an account of the institution', {}, 'a', true],
  ['for an account elsewhere', {}, 'elsewhere', false],
  ["whatever the member's own permission", { features: { ach: true } }, undefined, true],
  ['without the feature', { features: {} }, undefined, false],
  ["without the institution's setting", { institution: {} }, undefined, false],
])('an external account can be added %s', (_name, settings, other, canAdd) => {
  const state = createState(settings);
  expect(selectCanAddExternalSource(state, other)).toBe(canAdd);
  expect(selectCanAddExternalDestination(state, other)).toBe(canAdd);
});

test('the home screen shows the favourites, or everything', () => {
  const idsAtHome = (state: Parameters<typeof selectHomeAccounts>[0]) => {
    const { header, accounts } = selectHomeAccounts(state);
    return [header, ...accounts.map(({ id }) => id)];
  };
  expect(idsAtHome(createState())).toEqual(['Accounts', 'a', 'unverified']);
  const accounts = [...ACCOUNTS, checking('best', { favorited: true })];
  expect(idsAtHome(createState({ accounts }))).toEqual(['Favorite accounts', 'best']);
});

test('an account has its nickname, its name or none', () => {
  const state = createState({ accounts: [checking('a'), checking('b', { nickname: 'Fun' })] });
  expect(['a', 'b', 'gone'].map((id) => selectAccountName(state, id))).toEqual(['a', 'Fun', '']);
});
