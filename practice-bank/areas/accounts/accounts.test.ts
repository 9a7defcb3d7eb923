/*
 * Checks the practice bank's rules for accounts. Most tests sign in as a member, send actions
 * through that member's session and compare the body of the reply, where a refusal is recognised
 * by its `id`. The last test skips requests and books entries directly in a ledger, so that the
 * balances can be worked out by hand.
 */
import { setupPracticeBank } from 'testing/practiceBank';
import { createTestStore, signIn } from 'testing/renderApp';
import { type AccountRecord, type Action, accountsAPI as API } from '@/library';
import { selectAuthdFetchApi } from '@/store/slices/session';
import { createBank } from '../../bank';
import { describeAccount } from './ledger';

setupPracticeBank();

interface AccountsReply {
  account?: AccountRecord;
  accounts?: AccountRecord[];
}

/** Returns a function that sends an action as this member and returns the body of the response or error response. */
async function openSession(username = 'ada') {
  const store = createTestStore();
  await signIn(store, username);
  // Read from the state after sign-in, so `signIn` must have finished first.
  const fetchApi = selectAuthdFetchApi(store.getState());
  return async ({ url, options }: Action): Promise<AccountsReply> => {
    // A refusal becomes a normal reply here. An error without a response still fails the test,
    // because there is no body to read.
    const reply = await fetchApi(url, options).catch((error) => error.response);
    return reply.json();
  };
}

const FORM = {
  accountNumber: '12345678',
  routingNumber: '011600062',
  productType: 'savings',
  accountPurpose: 'personal',
};

function confirm(id: string, amounts: number[]): Action {
  return { url: `accounts/${id}/verify`, options: { method: 'POST', payload: { amounts } } };
}

test('marking a shared account as a favorite does not affect its other holders', async () => {
  const [carl, vera] = [await openSession('carl'), await openSession('vera')];
  const update = API.updateOne('birch-payroll', { favorited: true });
  expect(await carl(update)).toMatchObject({ account: { favorited: true } });
  // Fetching again shows that the change was stored, not just echoed in the reply to the update.
  expect(await carl(API.fetch('birch-payroll'))).toMatchObject({ account: { favorited: true } });
  expect(await vera(API.fetch('birch-payroll'))).toMatchObject({ account: { favorited: false } });
});

// The API calls in this table only build actions. Nothing is sent until the test body runs.
test.each<[string, Action, id: string]>([
  ["a request for another member's account", API.fetch('tom-checking'), 'account_not_found'],
  ['a change to a read-only field of an account', API.updateOne('ada-checking', { verified: false }), 'failed'],
  ['an external account as a favorite', API.updateOne('ada-champlain', { favorited: true }), 'not_allowed'],
  [
    'an external account with an invalid routing number',
    API.addExternalAccount({ ...FORM, routingNumber: '12' }),
    'failed',
  ],
])('the bank rejects %s', async (_name, action, id) => {
  const send = await openSession();
  expect(await send(action)).toMatchObject({ id });
});

test('a new external account stays pending until its micro-deposits are confirmed, in at most three attempts', async () => {
  const send = await openSession();
  const { account } = await send(API.addExternalAccount(FORM));
  expect(account).toMatchObject({ state: 'pending', verified: false, number: '5678' });
  expect(await send(API.addExternalAccount(FORM))).toMatchObject({ id: 'already_linked' });
  // A new account starts with three attempts. [1, 1] never matches the deposits of 12 and 34
  // cents, so three calls use them up and the fourth is refused for that reason.
  for (const id of ['wrong_amounts', 'wrong_amounts', 'wrong_amounts', 'no_attempts_left']) {
    expect(await send(confirm(account?.id ?? '', [1, 1]))).toMatchObject({ id });
  }
  // The order of the amounts doesn't matter, because both lists are sorted before they are
  // compared. Attempts are counted per account, so the failures above don't affect this one.
  expect(await send(confirm('ada-granite', [34, 12]))).toMatchObject({ account: { state: 'active', verified: true } });
});

test('external accounts found by the partner are added only once', async () => {
  const send = await openSession();
  const { accounts } = await send(API.verifyAccountsAdded());
  expect(accounts).toHaveLength(2);
  // Equality covers the ids too, so the second search must return the same two accounts, not new
  // copies.
  expect(await send(API.verifyAccountsAdded())).toEqual({ accounts });
});

test('holds and pending debits reduce the available balance, but pending credits do not increase it', () => {
  const { accounts: ledger } = createBank();
  const open = (type: AccountRecord['type'], creditLimit?: number) =>
    ledger.open({ record: { id: `new ${type}`, source: 'institution', type }, holders: new Map(), creditLimit });
  const [deposit, card] = [open('deposit'), open('credit', 100000)];
  // The hold's expiry plays no part here: only `find` and `findAll` drop expired holds, and this
  // test calls neither.
  deposit.holds.push({ id: '1', description: '', amount: 300, expires_at: '' });
  for (const account of [deposit, card]) {
    ledger.book(account, { amount: 10000, description: 'In' });
    ledger.book(account, { amount: -15000, description: 'Out' });
    ledger.book(account, { amount: -200, description: 'On its way out', isPending: true });
    ledger.book(account, { amount: 7000, description: 'On its way in', isPending: true });
  }
  // Settled: 10000 - 15000 = -5000. The pending debit of 200 and the hold of 300 lower the
  // available balance to -5500. The pending 7000 counts nowhere.
  expect(describeAccount(deposit).balances).toEqual({ ledger: -5000, available: -5500, primary: -5500 });
  // Debt is shown as positive, so -5000 becomes 5000. Available is the limit minus debt and
  // pending debit: 100000 - 5000 - 200 = 94800. For credit, `primary` is the debt, not the
  // available amount.
  expect(describeAccount(card).balances).toEqual({ ledger: 5000, available: 94800, primary: 5000 });
});
