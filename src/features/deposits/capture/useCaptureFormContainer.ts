/*
 * Links the deposit form to the receipt screen. `onSubmit` passes on the values together with
 * callbacks, through which the receipt can reset the form, keep the account or report warnings.
 * Reported warnings return to the form's state, and the next submission sends them as accepted.
 */
import { useEffect, useRef, useState } from 'react';
import { logFirebaseEvent } from '@/analytics';
import { useNavigate } from '@/hooks/navigation/useNavigate';
import { useFetchHolidays } from '@/hooks/support/supportRequests';
import { useErrorTracker } from '@/hooks/useErrorTracker';
import { createIdempotencyKey } from '@/library';
import type { FormHandle } from '@/ui/forms';
import { useAccountValidation, useGetAccountName } from '@/ui/selectors';
import { type DepositFormValues, ValidationSchema, type Warning } from '../depositForm';

/**
 * One shared array, so that clearing warnings that are already clear sets the same reference and
 * React can skip the render.
 */
const NO_WARNINGS: readonly Warning[] = [];

/** Holds the state of the deposit form, which stays mounted below the receipt. */
export function useCaptureFormContainer() {
  const { navigate } = useNavigate();
  const formRef = useRef<FormHandle<DepositFormValues>>(null);
  const errorTracker = useErrorTracker();
  const nameAccount = useGetAccountName();
  const [inputVisible, setInputVisible] = useState(false);
  const [warnings, setWarnings] = useState(NO_WARNINGS);
  const acceptedWarnings = useRef(NO_WARNINGS);
  const idempotencyKey = useRef<string>(undefined);

  // The receipt needs the bank holidays to calculate when the money is available.
  const { send: fetchHolidays } = useFetchHolidays();
  useEffect(() => {
    fetchHolidays();
  }, [fetchHolidays]);

  const handleWarnings = (latest: readonly Warning[]) => {
    setWarnings(latest);
    // New warnings keep the accepted ones: after `A` is accepted and `B` reported, the next
    // submission sends both.
    if (latest.length === 0) {
      acceptedWarnings.current = NO_WARNINGS;
    }
  };

  const resetForm = () => {
    formRef.current?.resetForm();
    setInputVisible(false);
    handleWarnings(NO_WARNINGS);
  };

  return {
    formRef,
    validationSchema: ValidationSchema.shape({ accountId: useAccountValidation() }),
    inputVisible,
    warnings,
    onChangeValues: () => {
      // Changed values make a different deposit, which needs a new key.
      idempotencyKey.current = undefined;
      handleWarnings(NO_WARNINGS);
    },
    onSubmit: (values: DepositFormValues, form: FormHandle<DepositFormValues>) => {
      // Keeps an existing key, so that confirming a warning or retrying unchanged values counts as
      // the same deposit.
      idempotencyKey.current ??= createIdempotencyKey();
      // The bank may respond with another warning. Accepted warnings are sent again, so that it doesn't repeat them.
      acceptedWarnings.current = [...acceptedWarnings.current, ...warnings];
      navigate('RDCReceipt', {
        form: {
          ...values,
          displayAccount: nameAccount(values.accountId),
          warnings: acceptedWarnings.current,
          idempotencyKey: idempotencyKey.current,
        },
        resetForm,
        keepAccount: () => form.setFieldValue('accountId', values.accountId, false),
        errorTracker,
        handleWarnings,
      });
      logFirebaseEvent('submit_rdc_form');
    },
    pressAmount: () => {
      setInputVisible(true);
      logFirebaseEvent('tap_rdc_amount');
    },
    depositHistory: () => {
      navigate('Deposits');
      logFirebaseEvent('tap_deposit_history');
    },
  };
}
