import { useAccounts } from '../../entities/accounts/hooks';
import { useFeature } from '../../entities/features/hooks';
import { useInstitution } from '../../entities/institution/hooks';
import { useLimits } from '../../entities/limits/hooks';
import { useIsBusinessUser } from '../../entities/user/hooks';
import { useLibrary } from '../../provider/useLibrary';
import { getValidateACHPushTransferErrorMessage } from './amountErrors';
import {
  ACHPaymentForm,
  achPaymentBaseSchema,
  achScheduledAdditionalDetailsSchema,
  getAchScheduledPaymentDetailsSchema,
} from './form';
import { getIsOneTimePaymentForToday } from './schedule';
import { useFindACHCompany } from './useFindACHCompany';

/** True if payments can be scheduled. The payment form then has an additional screen. */
export function useIsACHSchedulingEnabled(): boolean {
  const { featureEnabled, isMobileEnabled } = useFeature();
  return featureEnabled('ach_payments_scheduled') && isMobileEnabled('mobile_scheduled_ach');
}

/** Validates a form step and calls `next`, or `nextAfterSudo` if the payment requires re-authentication. */
type Continue = (next: () => void, nextAfterSudo: () => void) => Promise<void>;

/** Returns the first form step, with account, amount and date. */
export function usePaymentDetails() {
  const form = ACHPaymentForm.useForm();
  const isScheduling = useIsACHSchedulingEnabled();
  const institution = useInstitution();
  const [limits, accounts, isBusinessUser] = [useLimits(), useAccounts(), useIsBusinessUser()];
  const findCompany = useFindACHCompany();
  const { clearAllToasts } = useLibrary('toasts');
  const translations = useLibrary('translations');

  const schema = isScheduling
    ? getAchScheduledPaymentDetailsSchema((values) =>
        getValidateACHPushTransferErrorMessage({
          translations,
          limits,
          accounts,
          values,
          isOneTimePaymentForToday: getIsOneTimePaymentForToday(values, institution?.ach_next_cutoff),
          achUseAvailableBalanceForScheduledPush: institution?.ach_use_available_balance_for_scheduled_push,
          isBusinessUser,
        }),
      )
    : achPaymentBaseSchema;

  const onContinue: Continue = async (next, nextAfterSudo) => {
    form.setValidationSchema(schema);
    const { success } = await form.submitForm();
    if (success) {
      clearAllToasts();
      if (await findCompany()) {
        // If payments can be scheduled, the second form step requires the re-authentication instead.
        const isGuarded = !isScheduling && institution?.sudo_mode_required_for_ach_payments;
        (isGuarded ? nextAfterSudo : next)();
      }
    }
  };
  return { form, isScheduling, onContinue };
}

/** Returns the second form step, which exists only if payments can be scheduled. */
export function useAdditionalDetails() {
  const form = ACHPaymentForm.useForm();
  const isGuarded = useInstitution()?.sudo_mode_required_for_ach_payments;
  const { clearAllToasts } = useLibrary('toasts');

  const onContinue: Continue = async (next, nextAfterSudo) => {
    form.setValidationSchema(achScheduledAdditionalDetailsSchema);
    const { success } = await form.submitForm();
    if (success) {
      clearAllToasts();
      (isGuarded ? nextAfterSudo : next)();
    }
  };
  return { form, onContinue };
}
