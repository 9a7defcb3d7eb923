/*
 * Tests the loan hooks with a store that is filled through the user and account actions. One loan
 * and one credit card serve both tables: the first varies the feature flags and the account, the
 * second only the account.
 */
import { createTestStore, renderAppHook } from 'testing/renderApp';
import { accountsActions } from '../../entities/accounts/slice';
import { userActions } from '../../entities/user/slice';
import { useCanPayPrincipalOnly, useMinimumPayment } from './hooks';

/**
 * Without an argument no feature is enabled. That is enough for the minimum payment, whose hook
 * reads no flags.
 */
function createStore(features: Record<string, boolean> = {}) {
  const store = createTestStore();
  store.dispatch(userActions.upsert({ id: 'ada', features }));
  const loan = { id: 'loan', source: 'institution', product: { type: 'line_of_credit' } };
  // Only the loan gets these details, so the card has neither a minimum payment nor a due date.
  const loan_details = { minimum_payment: 123456, next_payment_at: '2025-03-07' };
  const card = { id: 'card', source: 'institution', product: { type: 'credit_card' } };
  store.dispatch(accountsActions.receive({ accounts: [{ ...loan, loan_details }, card] }));
  return store;
}

const OFFERED = { loan_principal_payment: true, internal_transfers: true };

// The first row meets all conditions and each later row breaks just one, so a failing row shows
// which condition is no longer checked.
test.each([
  ['available for a loan', 'loan', OFFERED, true],
  ['unavailable if their feature flag is off', 'loan', { internal_transfers: true }, false],
  ['unavailable if internal transfers are disabled', 'loan', { loan_principal_payment: true }, false],
  ['unavailable for a credit card', 'card', OFFERED, false],
  ['unavailable for an account that no longer exists', 'gone', OFFERED, false],
])('principal-only payments are %s', async (_name, id, features, isOffered) => {
  const { result } = await renderAppHook(() => useCanPayPrincipalOnly(id), createStore(features));
  expect(result.current).toBe(isOffered);
});

test.each([
  ['loan', { value: 123456, display: '$1,234.56', displayDueDate: '3/7/25' }],
  ['card', { value: 0, display: '$0.00', displayDueDate: '' }],
  [undefined, { value: 0, display: '$0.00', displayDueDate: '' }],
])('the minimum payment of the account "%s" is %j', async (id, payment) => {
  const { result } = await renderAppHook(() => useMinimumPayment(id), createStore());
  expect(result.current).toEqual(payment);
});
