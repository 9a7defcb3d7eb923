/*
 * Checks that a payment is dropped when the session changes while it still waits for the list of
 * ACH companies. The reply is held back, the store is locked, another member signs in, and only
 * then does the reply go on.
 */
import { act } from '@testing-library/react-native';
import { setupPracticeBank } from 'testing/practiceBank';
import { createTestStore, renderAppHook, signIn } from 'testing/renderApp';
import { lock } from '@/store/thunks/session';
import { actions as companiesActions } from '../../entities/achCompanies';
import { ACHPaymentRecipientForm, actions as recipientsActions } from '../../entities/recipients';
import { ACHPaymentForm } from './form';
import { useCreateACHPayment } from './useCreateACHPayment';

const bank = setupPracticeBank();

const MILL = { id: 'recipient-mill', name: 'Winooski Mill', ach_destination: { account_number: '7700481516' } };
const COMPANIES = 'ach_companies/';

test('a payment that is waiting for the list of ACH companies is not sent after another member has signed in', async () => {
  const store = createTestStore();
  await signIn(store, 'carl');
  store.dispatch(recipientsActions.setMany([MILL]));
  const { result } = await renderAppHook(
    () => ({
      payment: useCreateACHPayment(),
      form: ACHPaymentForm.useForm(),
      recipient: ACHPaymentRecipientForm.useForm(),
    }),
    store,
  );
  await act(() => result.current.recipient.setFieldValue('selectedRecipientId', MILL.id));
  await act(() =>
    result.current.form.setValues((values) => ({
      ...values,
      amount: 500,
      fromAccount: 'birch-operating',
      secCode: 'CCD',
    })),
  );
  // The store has no companies yet, so `createACHPayment` has to request them and stays pending
  // until `goOn`.
  await bank.disturb({ path: COMPANIES, isHeld: true });
  // Not awaited here, because the promise can't settle while the reply is held.
  const payment = result.current.payment.createACHPayment();
  store.dispatch(lock());
  await signIn(store, 'bruno');
  // Gives the lookup a company to return, so that a missing company can't be the reason why
  // nothing is sent.
  store.dispatch(companiesActions.setMany([{ id: 'company-birch', company_name: 'Birch & Sons' }]));
  await bank.goOn();
  expect(await act(async () => payment)).toBeUndefined();
  expect(await bank.requests('ach_payments/')).toEqual([]);
});
