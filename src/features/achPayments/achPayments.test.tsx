import { screen, userEvent, waitFor } from '@testing-library/react-native';
import { type PropsWithChildren, useEffect } from 'react';
import { navigation, openScreen } from 'testing/openScreen';
import { setupPracticeBank } from 'testing/practiceBank';
import { entities, recipientsActions } from '@/library';
import { fetchAccounts } from '@/store/thunks/fetches';
import { PaymentDetails } from './details/PaymentDetails';
import { Review } from './review/Review';

const bank = setupPracticeBank();

const MILL = { id: 'recipient-mill', name: 'Winooski Mill', ach_destination: { account_number: '7700481516' } };

const press = async (name: string | RegExp) => userEvent.press(await screen.findByRole('button', { name }));

function ChoosesTheMill({ children }: PropsWithChildren) {
  const { setFieldValue } = entities.recipients.ACHPaymentRecipientForm.useForm();
  useEffect(() => {
    setFieldValue('selectedRecipientId', MILL.id);
  }, [setFieldValue]);
  return children;
}

/** Fills in the one screen that there is where payments can't be planned. */
async function fillsIn() {
  await openScreen('ACHPaymentDetails', PaymentDetails, undefined, {
    member: 'carl',
    institution: { features: { allowed_std_ent_cls_codes: ['CCD'] } },
    given: [fetchAccounts(), recipientsActions.setMany([MILL])],
    screens: { ACHPaymentReview: Review },
    wrapper: ChoosesTheMill,
  });
  await press(/^From/);
  await press(/^Business Operating/);
  await userEvent.type(await screen.findByLabelText('Amount'), '12050');
  await press(/^SEC Code/);
  await userEvent.press(await screen.findByRole('menuitem', { name: 'CCD' }));
  await waitFor(() => expect(screen.queryByRole('menuitem')).toBeNull());
  await press('Continue');
}

async function reachesReview() {
  await fillsIn();
  await screen.findByText('Review your payment');
}

const readKeys = async () => {
  const requests = await bank.requests('ach_payments/');
  return requests.map(({ headers }) => headers['idempotency-key']);
};

test('a payment that the bank refuses is changed, and goes out as a new one', async () => {
  await reachesReview();
  const refusal = { errors: [{ code: 'limit', description: 'This is too much.' }], warnings: [] };
  await bank.disturb({ path: 'ach_payments/', answer: { status: 400, body: refusal } });
  await press('Make payment');
  expect(await screen.findByText('This is too much.')).toBeOnTheScreen();
  await waitFor(() => expect(navigation.getCurrentRoute()?.name).toBe('ACHPaymentDetails'));
  expect(screen.getByLabelText('Amount')).toHaveDisplayValue('$120.50');
  await press('Continue');
  await press('Make payment');
  expect(await screen.findByText('Payment submitted for approval')).toBeOnTheScreen();
  const [refused, accepted] = await readKeys();
  expect(accepted).not.toBe(refused);
});

test('a payment without an answer can be sent again from where it was, and is made once', async () => {
  await reachesReview();
  await bank.disturb({ path: 'ach_payments/', connection: 'cut', delayMs: 300 });
  await press('Make payment');
  navigation.goBack();
  expect(await screen.findByText(/may have already been posted/)).toBeOnTheScreen();
  await press('Make payment');
  expect(await screen.findByText('Payment submitted for approval')).toBeOnTheScreen();
  const [lost, repeated] = await readKeys();
  expect(repeated).toBe(lost);
});

test('a business without a company for payments is told so before the review', async () => {
  await bank.disturb({ path: 'ach_companies/', answer: { status: 200, body: { results: [] } } });
  await fillsIn();
  expect(await screen.findByText(/has no company for ACH payments/)).toBeOnTheScreen();
  expect(navigation.getCurrentRoute()?.name).toBe('ACHPaymentDetails');
});
