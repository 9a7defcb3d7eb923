/*
 * Builds the translated validation schema of the bill-pay form from the date context, a feature
 * flag and the payees in the store.
 */
import { useContext } from 'react';
import { object } from 'yup';
import { useL10n } from '@/l10n';
import { useFeature } from '@/library';
import { selectPayee } from '@/store/slices/billPay';
import { days } from '@/ui/drawers';
import { validation } from '@/ui/forms';
import { SelectDateContext, useAccountValidation, useExistingChoiceValidation } from '@/ui/selectors';

/** Returns the validation schema of the bill-pay form, and the days on which the selected payee can be paid. */
export function useBillPayValidation() {
  const { t } = useL10n();
  const { minDate = days.today(), disabledDates } = useContext(SelectDateContext);
  const hasSourceAccount = useFeature().featureEnabled('allow_billpay_from_account');
  // Called even if the source account isn't used, because React requires the same hooks in the
  // same order on every render.
  const account = useAccountValidation();
  // A payee must still exist in the store, so an id that was valid when it was chosen fails once
  // the payee is gone from the list. For the date, today is read again on validation: if the form
  // was filled in on 2026-11-25 and is submitted after midnight, that day no longer passes, even
  // if `minDate` still allows it.
  const schema = object({
    amount: validation.money.positiveAmount,
    accountId: hasSourceAccount ? account : validation.notRequired,
    payeeId: useExistingChoiceValidation((state, id) => selectPayee(state, id) !== null),
    date: validation.required
      .test(
        'after-date',
        t('bill-pay-error-date-early', `Date should be on or after ${minDate}`, { minDate }),
        (day) => !day || (day >= minDate && day >= days.today()),
      )
      .test(
        'not-disabled',
        t('bill-pay-error-date-holiday', 'Choose a different date'),
        (day) => !day || !disabledDates.includes(day),
      )
      .test(
        'no-weekends',
        t('bill-pay-error-date-weekend', 'Date cannot be on the weekend'),
        (day) => !day || !days.isWeekend(day),
      ),
  });
  return { hasSourceAccount, minDate, disabledDates, schema };
}
