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

/** Whether payments can be planned. It takes a screen more to fill in one that can. */
export function useIsACHSchedulingEnabled(): boolean {
  const { featureEnabled, isMobileEnabled } = useFeature();
  return featureEnabled('ach_payments_scheduled') && isMobileEnabled('mobile_scheduled_ach');
}

/** The ways on from a step: at once, or after the member has confirmed who they are. */
type Continue = (next: () => void, nextAfterSudo: () => void) => Promise<void>;

/** The step with the account, the amount and the day. */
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
        // Where another step follows, that one asks who they are.
        const isGuarded = !isScheduling && institution?.sudo_mode_required_for_ach_payments;
        (isGuarded ? nextAfterSudo : next)();
      }
    }
  };
  return { form, isScheduling, onContinue };
}

/** The step with what only a planned payment has room for. */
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
