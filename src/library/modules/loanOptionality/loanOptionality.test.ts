import { createTestStore, renderAppHook } from 'testing/renderApp';
import { accountsActions } from '../../entities/accounts/slice';
import { userActions } from '../../entities/user/slice';
import { useCanPayPrincipalOnly, useMinimumPayment } from './hooks';

function createStore(features: Record<string, boolean> = {}) {
  const store = createTestStore();
  store.dispatch(userActions.upsert({ id: 'ada', features }));
  const loan = { id: 'loan', source: 'institution', product: { type: 'line_of_credit' } };
  const loan_details = { minimum_payment: 123456, next_payment_at: '2025-03-07' };
  const card = { id: 'card', source: 'institution', product: { type: 'credit_card' } };
  store.dispatch(accountsActions.receive({ accounts: [{ ...loan, loan_details }, card] }));
  return store;
}

const OFFERED = { loan_principal_payment: true, internal_transfers: true };

test.each([
  ['a loan', 'loan', OFFERED, true],
  ['a loan without the feature', 'loan', { internal_transfers: true }, false],
  ['a loan without internal transfers', 'loan', { loan_principal_payment: true }, false],
  ['a credit card', 'card', OFFERED, false],
  ['an account that has gone', 'gone', OFFERED, false],
])('paying principal only on %s', async (_name, id, features, isOffered) => {
  const { result } = await renderAppHook(() => useCanPayPrincipalOnly(id), createStore(features));
  expect(result.current).toBe(isOffered);
});

test.each([
  ['loan', { value: 123456, display: '$1,234.56', displayDueDate: '3/7/25' }],
  ['card', { value: 0, display: '$0.00', displayDueDate: '' }],
  [undefined, { value: 0, display: '$0.00', displayDueDate: '' }],
])('the minimum payment of %s', async (id, payment) => {
  const { result } = await renderAppHook(() => useMinimumPayment(id), createStore());
  expect(result.current).toEqual(payment);
});
