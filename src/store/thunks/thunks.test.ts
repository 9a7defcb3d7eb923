/*
 * Runs the fetch, toggle and write thunks against a practice bank and checks the state, toasts and
 * requests that result. Each test signs in to a new store with `openStore`, dispatches thunks and
 * then reads the slices. `bank.disturb` has to come before the request that it affects, `isHeld`
 * keeps a response back until `bank.goOn`, and `bank.requests` returns what the bank received for
 * a path. A spy takes the place of the error reporter, so that a test can check that a failure is
 * reported or that an expected one stays silent.
 */
import { AppState } from 'react-native';
import { setupPracticeBank } from 'testing/practiceBank';
import { createTestStore, signIn } from 'testing/renderApp';
import { accountsActions } from '@/library';
import { crashReporting } from '@/platform/crashReporting';
import { PRACTICE_TOKEN } from '../../../practice-bank/partnerPages/cardTokens';
import { resetStore } from '../older/actionCreators';
import { actions as transactionActions } from '../slices/transactions';
import {
  fetchAccountsIfNeeded,
  fetchBillsharkBillsIfNeeded,
  fetchCards,
  fetchHoldsForAccountIfNeeded,
  fetchOrRefreshLimitsIfNeeded,
  fetchOrRefreshOffersIfNeeded,
  fetchStatementsIfNeeded,
} from './fetches';
import { toggleCardEnabled, toggleFavorite } from './toggles';
import {
  createBillsharkBillIfNeeded,
  createBillsharkPaymentIfNeeded,
  createBillsharkUserIfNeeded,
  createInsurancePolicyIfNeeded,
  createInsuranceQuoteIfNeeded,
  createPaymentIfNeeded,
  createStripeTokenIfNeeded,
  updateInsuranceQuoteIfNeeded,
  verifyAccount,
} from './writes';

const bank = setupPracticeBank();

/**
 * The sign-in is awaited, so the thunks under test start with a session. A new store per call
 * keeps one test's state out of the next. The default member owns the ids that begin with `ada-`.
 */
async function openStore(username = 'ada') {
  const store = createTestStore();
  await signIn(store, username);
  return store;
}

/**
 * Returns the texts in the key order of the toasts slice. The test with two toasts compares them
 * in that order.
 */
const toastTexts = ({ getState }: Awaited<ReturnType<typeof openStore>>) =>
  Object.values(getState().toasts).map(({ message }) => message);

let report: jest.SpyInstance;
// The empty mock keeps provoked errors from reaching the real reporter. A new spy before each test
// starts without calls, which the `not.toHaveBeenCalled` checks need.
beforeEach(() => {
  report = jest.spyOn(crashReporting, 'reportError').mockImplementation();
});
afterEach(() => report.mockRestore());

test('fetching all accounts removes deleted accounts and their transactions', async () => {
  const { dispatch, getState } = await openStore();
  // The two transactions differ in their account: '1' belongs to the account that the bank doesn't
  // return, '2' to one that it does. Only '2' may remain.
  const booked = { id: '1', account_id: 'gone', amount: 1 };
  dispatch(accountsActions.receive({ accounts: [{ id: 'gone' }] }));
  dispatch(transactionActions.receive({ transactions: [booked, { ...booked, id: '2', account_id: 'ada-checking' }] }));
  // Both calls start before either has finished. The single request counted at the end shows that
  // the second call doesn't send its own.
  await Promise.all([dispatch(fetchAccountsIfNeeded()), dispatch(fetchAccountsIfNeeded())]);
  expect(getState().accounts.byId).toHaveProperty('ada-checking');
  expect(getState().accounts.byId).not.toHaveProperty('gone');
  expect(Object.keys(getState().transactions.byId)).toEqual(['2']);
  expect(await bank.requests('accounts/')).toHaveLength(1);
});

test('fresh limits are only fetched again with forceRefresh', async () => {
  const { dispatch, getState } = await openStore();
  await dispatch(fetchOrRefreshLimitsIfNeeded());
  await dispatch(fetchOrRefreshLimitsIfNeeded());
  // The dots separate nested keys, so this reads `data.ach_push['1'].amount`.
  expect(getState().limits.data).toHaveProperty('ach_push.1.amount', 5000);
  expect(await bank.requests('limits/')).toHaveLength(1);
  await dispatch(fetchOrRefreshLimitsIfNeeded({ forceRefresh: true }));
  expect(await bank.requests('limits/')).toHaveLength(2);
});

test('a failed fetch keeps the stored data, ends the loading state and is reported', async () => {
  const { dispatch, getState } = await openStore();
  await dispatch(fetchHoldsForAccountIfNeeded('ada-checking'));
  // The whole entry is kept for comparison, so the later `toEqual` covers the loading state as
  // well as the holds.
  const before = getState().accountHolds.byId['ada-checking'];
  expect(before?.holds).toHaveLength(1);
  await bank.disturb({ path: 'accounts/ada-checking/holds', answer: { status: 500 } });
  await dispatch(fetchHoldsForAccountIfNeeded('ada-checking'));
  expect(getState().accountHolds.byId['ada-checking']).toEqual(before);
  // The logger names the slice and the account, which tells reports about different accounts
  // apart.
  const extra = { logger: 'store.accountHolds.byAccount[ada-checking]' };
  expect(report).toHaveBeenCalledWith(expect.any(Error), { extra });
});

test('an invalid response is treated as a failed fetch', async () => {
  const { dispatch, getState } = await openStore();
  // The status is a success, so only the check of the body can reject this reply. `lastUpdated`
  // must stay null, or the empty list would pass for a fresh result.
  await bank.disturb({ path: 'offers/', answer: { status: 200, body: { offers: null } } });
  await dispatch(fetchOrRefreshOffersIfNeeded());
  expect(getState().offers).toEqual({ isFetching: false, lastUpdated: null, data: [] });
});

test('a response that arrives after the sign-out is dropped', async () => {
  const { dispatch, getState } = await openStore();
  // Neither promise is awaited yet, so the reset happens while both requests are under way.
  // Without a sign-out, the favourite for this account would end in an error toast, so the
  // unchanged state also shows that no toast was added.
  const fetching = dispatch(fetchStatementsIfNeeded());
  const toggling = dispatch(toggleFavorite({ id: 'ada-champlain' }));
  dispatch(resetStore());
  const before = getState();
  await Promise.all([fetching, toggling]);
  expect(getState()).toEqual(before);
  expect(report).not.toHaveBeenCalled();
});

test('the second page of statements is added to the first', async () => {
  const { dispatch, getState } = await openStore();
  await dispatch(fetchStatementsIfNeeded());
  // The first page holds statements 0 to 9 and this one 10 to 19. If the second replaced the
  // first, 10 keys would remain instead of 20.
  await dispatch(fetchStatementsIfNeeded({ offset: 10 }));
  expect(getState().statements.total).toBeGreaterThan(20);
  expect(Object.keys(getState().statements.byId)).toHaveLength(20);
});

test('a member without an account at the partner has no bills, and no error is reported', async () => {
  const { dispatch, getState } = await openStore();
  await dispatch(fetchBillsharkBillsIfNeeded());
  expect(getState().billsharkBills.isFetching).toBe(false);
  expect(report).not.toHaveBeenCalled();
});

test('a bill is rejected until the member has registered an account and a card with the partner', async () => {
  const { dispatch, getState } = await openStore();
  // A function, because the same bill is sent twice: before the registration, when it fails with
  // 404, and after it.
  const sendBill = () =>
    dispatch(createBillsharkBillIfNeeded('northline', { amount: '19.99' }, [{ uri: 'data:image/jpeg;base64,AA==' }]));
  await expect(sendBill()).rejects.toThrow('404');
  // `isRunning` of the bill thunk reads this flag, so it has to be false again before the bill can
  // be sent a second time.
  expect(getState().billsharkBill.isCreating).toBe(false);
  // Months count from 0, so this is 31 January 1990 at local midnight. The request must contain
  // the same day, whatever the time zone of the machine.
  await dispatch(createBillsharkUserIfNeeded({ tinLastFour: '0131', dateOfBirth: new Date(1990, 0, 31) }));
  await dispatch(createBillsharkPaymentIfNeeded(PRACTICE_TOKEN));
  await sendBill();
  await dispatch(fetchBillsharkBillsIfNeeded());
  // The form's '19.99' dollars arrive as 1999 cents.
  expect(getState().billsharkBills.data).toMatchObject([
    { provider_name: 'Northline Mobile', original_bill_amount: 1999 },
  ]);
  // The default lets an empty list fail at the assertion below instead of in the destructuring.
  const [{ body } = { body: null }] = await bank.requests('billshark/user/');
  expect(body).toHaveProperty('date_of_birth', '1990-01-31');
});

test('a payment keeps its idempotency key until the bank accepts or rejects the payment', async () => {
  const { dispatch } = await openStore();
  const refused = { answer: { status: 400, body: { errors: [{ code: 'closed', description: 'We are closed.' }] } } };
  // After the 503 the bank may or may not have the payment, so the second try repeats the key. The
  // 400 settles that try, so the third gets a new key. The keys are therefore A, A, B.
  for (const disturbance of [{ answer: { status: 503 } }, refused, refused]) {
    await bank.disturb({ path: 'payments/', method: 'POST', ...disturbance });
    await expect(dispatch(createPaymentIfNeeded({ payeeId: '1', amount: 500 }))).rejects.toThrow();
  }
  const keys = (await bank.requests('payments/')).map(({ headers }) => headers['idempotency-key']);
  expect(keys).toEqual([expect.any(String), keys[0], expect.any(String)]);
  expect(keys[2]).not.toBe(keys[0]);
});

const APPLICANT = {
  user: {
    email: 'ada@mapleriver.example',
    firstName: 'Ada',
    lastName: 'Lindqvist',
    dateOfBirth: new Date(1990, 0, 31),
  },
  address: { streetAddress: '8 Sugarhouse Lane', city: 'Maple River', regionCode: 'VT', postalCode: '05401' },
};
/**
 * Leaves out the four homeowner answers. `OWNER` adds them and replaces the type, so the two sets
 * run both branches of the quote payload.
 */
const RENTER = { type: 'renters', burglarAlarm: false, fireAlarm: true, dogBitingHistory: false };
const OWNER = { ...RENTER, type: 'condo', squareFeet: '900', singleFamily: false, primaryHome: true, mortgage: true };

test.each([RENTER, OWNER])('an insurance quote is created, changed and bought: %j', async (answers) => {
  const { dispatch, getState } = await openStore();
  await dispatch(createInsuranceQuoteIfNeeded(APPLICANT, answers));
  const id = getState().insuranceQuote.data?.id ?? '';
  await dispatch(updateInsuranceQuoteIfNeeded(id, { lossOfUse: 600000 }));
  expect(getState().insuranceQuote.data).toHaveProperty('coverages.loss_of_use.value', 600000);
  // Two fields in one change throw before a request is made, so the count below stays at the one
  // request of the valid change.
  await expect(dispatch(updateInsuranceQuoteIfNeeded(id, { lossOfUse: 1, baseDeductible: 1 }))).rejects.toThrow();
  expect(await bank.requests(`insurance/quote/${id}/`)).toHaveLength(1);
  await dispatch(createInsurancePolicyIfNeeded(PRACTICE_TOKEN, id));
  expect(getState().insurancePolicy).toMatchObject({ isCreating: false, data: { state: 'active' } });
});

test('a late response to an update of the old insurance quote does not replace the new quote', async () => {
  const { dispatch, getState } = await openStore();
  await dispatch(createInsuranceQuoteIfNeeded(APPLICANT, RENTER));
  const id = getState().insuranceQuote.data?.id ?? '';
  // Holds the response to the update, so that the second quote is stored first. The released
  // response then carries the id of the first quote and must not turn 'condo' back into 'renters'.
  await bank.disturb({ path: `insurance/quote/${id}/`, isHeld: true });
  const change = dispatch(updateInsuranceQuoteIfNeeded(id, { lossOfUse: 600000 }));
  await dispatch(createInsuranceQuoteIfNeeded(APPLICANT, OWNER));
  await bank.goOn();
  await change;
  expect(getState().insuranceQuote.data).toMatchObject({ type: 'condo' });
});

test('the outcome of a purchase is shown later if the application is in the background', async () => {
  const { dispatch, getState } = await openStore();
  await dispatch(createInsuranceQuoteIfNeeded(APPLICANT, RENTER));
  await bank.disturb({ path: 'insurance/policy/', connection: 'cut' });
  // Overwrites the property on the shared `AppState` object, so it has to be set back to 'active'
  // for the tests that follow.
  const look = (currentState: string) => Object.assign(AppState, { currentState });
  look('background');
  const buy = () => dispatch(createInsurancePolicyIfNeeded(PRACTICE_TOKEN, getState().insuranceQuote.data?.id ?? ''));
  await expect(buy()).rejects.toThrow();
  look('active');
  // Matches the beginning of `POLICY_TEXTS.unknown`, because a cut connection leaves open whether
  // the policy was bought.
  const message = expect.stringMatching(/^Your Lemonade policy may already be active/);
  expect(Object.values(getState().paymentJournal)).toMatchObject([{ isUntold: true, message }]);
});

test('a card is exchanged for a token, or the error of the tokenisation service is thrown', async () => {
  const { dispatch, getState } = await openStore();
  const card = { number: '4242', expirationMonth: 1, expirationYear: 30, cvc: '123', stripeKey: 'pk_1' };
  // The client resolves with an `error` property instead of rejecting, so the thunk has to inspect
  // the response itself.
  const createToken = jest.fn().mockResolvedValueOnce({ error: { message: 'declined' } });
  const pay = () => dispatch(createStripeTokenIfNeeded({ ...card, stripeClient: { createToken } }));
  await expect(pay()).rejects.toMatchObject({ response: { error: { message: 'declined' } } });
  createToken.mockResolvedValueOnce({ id: 'tok_1' });
  await pay();
  // The token is filed under the `stripeKey` of the card. The declined try leaves no entry behind.
  expect(getState().stripeToken).toEqual({
    isCreating: false,
    byKey: { pk_1: { key: 'pk_1', token: { id: 'tok_1' } } },
  });
});

test('an account is added to the favourites, or a toast shows the error', async () => {
  const store = await openStore();
  await store.dispatch(toggleFavorite({ id: 'ada-checking', favorited: false }));
  expect(store.getState().accounts.byId['ada-checking']?.favorited).toBe(true);
  const callback = jest.fn();
  // `favorited` is missing here and counts as false, so the thunk asks to add the account. The
  // bank refuses with a text of its own, which becomes the first toast.
  await store.dispatch(toggleFavorite({ id: 'ada-champlain' }, callback));
  expect(callback).toHaveBeenCalledWith(expect.any(Error));
  // The body isn't JSON, so no server text can be read from it and the toast falls back to the
  // general message.
  await bank.disturb({ path: 'accounts/ada-checking', answer: { status: 500, body: 'oops' } });
  await store.dispatch(toggleFavorite({ id: 'ada-checking' }));
  expect(toastTexts(store)).toEqual(['Only our own accounts can be favorites.', 'Error updating account.']);
});

test('verifying an external account with wrong amounts is rejected', async () => {
  const { dispatch } = await openStore();
  await expect(dispatch(verifyAccount('ada-checking', { amounts: [1, 2] }))).rejects.toThrow();
});

test('accounts are fetched again if one of them is verified during the request', async () => {
  const { dispatch } = await openStore();
  // The account list is requested first but arrives after the verification. It may describe the
  // account as it was before, so a second request is expected.
  await bank.disturb({ path: 'accounts/', isHeld: true });
  const answer = { status: 200, body: { account: { id: 'ada-champlain', state: 'active' } } };
  await bank.disturb({ path: 'accounts/ada-champlain/verify', answer });
  const fetching = dispatch(fetchAccountsIfNeeded());
  await dispatch(verifyAccount('ada-champlain', { amounts: [1, 2] }));
  await bank.goOn();
  await fetching;
  expect(await bank.requests('accounts/')).toHaveLength(2);
});

test('a card is frozen even if the response is lost, and stays active after an error response', async () => {
  // The timer that closes the success toast would outlive the test.
  jest.useFakeTimers({ doNotFake: ['Date', 'nextTick', 'queueMicrotask', 'setImmediate', 'performance'] });
  const store = await openStore();
  const getCard = () => store.getState().cards.data['card-ada-debit'];
  await store.dispatch(fetchCards());
  expect(getCard()?.isEnabled).toBe(true);
  // An error response is a known outcome: the card goes back to active without a look at the card
  // list. The cut connection further down is an unknown one, so the thunk fetches the cards and
  // finds the card frozen.
  await bank.disturb({ path: 'cards/card-ada-debit', answer: { status: 500 } });
  const freeze = () => store.dispatch(toggleCardEnabled({ id: 'card-ada-debit', last_four_digits: '4417' }, false));
  await expect(freeze()).rejects.toThrow();
  expect(getCard()?.isEnabled).toBe(true);
  await bank.disturb({ path: 'cards/card-ada-debit', connection: 'cut' });
  await freeze();
  expect(getCard()).toMatchObject({ isEnabled: false, last_four_digits: '4417' });
  // The earlier error toast has the same `uniqueId`, so the success toast replaces it and one text
  // is left.
  expect(toastTexts(store)).toEqual(['Card frozen']);
  jest.useRealTimers();
});
