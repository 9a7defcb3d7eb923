/*
 * Registers the ACH payment flow with `storm`, after adding a recipient and two feature flags to
 * the store. `useFillIn` selects the recipient, fills in the payment and opens the review, where
 * `Review` hands the sending state to `onDraw` without drawing anything.
 */
import { useEffect } from 'react';
import { useReview } from '@/features/achPayments/review/useReview';
import { useNavigate } from '@/hooks/navigation/useNavigate';
import { entities, modules } from '@/library';
import { actions as institutionActions } from '@/library/entities/institution/slice';
import { BUSINESS_ACCOUNT, businessPayments, MILL, UNCHECKED, useRepeatUnchecked } from './business';
import { storm } from './storm';

storm('ACH payments', {
  ...businessPayments,
  besides: UNCHECKED,
  given: [
    entities.recipients.actions.setMany([MILL]),
    institutionActions.upsert({ features: { ach_payments_scheduled: true, mobile_scheduled_ach: true } }),
  ],
  paths: ['ach_payments/'],
  formRoute: 'ACHPaymentDetails',
  reviewRoute: 'ACHPaymentReview',
  useFillIn() {
    const { setValues } = modules.achPayments.ACHPaymentForm.useForm();
    const { setFieldValue } = entities.recipients.ACHPaymentRecipientForm.useForm();
    const { navigate } = useNavigate();
    return async ({ amount, date, memo }) => {
      await setFieldValue('selectedRecipientId', MILL.id);
      // Every other payment is recurring.
      const repetition = { isVisible: amount % 2 === 0, frequency: 'Weekly', ends: 'never' } as const;
      // Starting from the current values keeps the fields of `recurringRule` that aren't set here.
      // An amount of 1200 gets a visible weekly rule, while for 1201 the rule is hidden.
      await setValues((values) => ({
        ...values,
        ...{ amount, memo, fromAccount: BUSINESS_ACCOUNT, secCode: 'CCD', startDate: date },
        recurringRule: { ...values.recurringRule, ...repetition },
      }));
      navigate('ACHPaymentReview');
    };
  },
  Review({ onDraw }) {
    const { send, isSending, isSent } = useReview();
    useRepeatUnchecked(send, isSending);
    // Without a dependency list, this runs after every render, so `onDraw` gets the latest `send`.
    // `isSent` keeps the button disabled after a success.
    useEffect(() => onDraw({ press: send, isBusy: isSending || isSent }));
    return null;
  },
  readReceipt: () => 'sent',
});
