/*
 * Combines the dates from the surrounding context with a feature flag into the validation schema
 * for a bill payment.
 */
import { useContext } from 'react';
import { object } from 'yup';
import { useFeature } from '@/library';
import { days } from '@/ui/drawers';
import { validation } from '@/ui/forms';
import { SelectDateContext } from '@/ui/selectors';

/** On which days the chosen payee can be paid, and what else the form must hold. */
export function useBillPayRules() {
  const { minDate = days.today(), disabledDates } = useContext(SelectDateContext);
  const hasSourceAccount = useFeature().featureEnabled('allow_billpay_from_account');
  // The tests on the date let an empty value pass, so that only `required` reports it. `minDate`
  // is fixed when the schema is built, but `days.today()` runs at each validation, so a date that
  // has passed in the meantime is rejected.
  const schema = object({
    amount: validation.money.positiveAmount,
    accountId: hasSourceAccount ? validation.required : validation.notRequired,
    payeeId: validation.required,
    date: validation.required
      .test(
        'after-date',
        `Date should be on or after ${minDate}`,
        (day) => !day || (day >= minDate && day >= days.today()),
      )
      .test('not-disabled', 'Choose a different date', (day) => !day || !disabledDates.includes(day))
      .test('no-weekends', 'Date cannot be on the weekend', (day) => !day || !days.isWeekend(day)),
  });
  return { hasSourceAccount, minDate, disabledDates, schema };
}
