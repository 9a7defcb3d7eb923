import { useContext, useEffect } from 'react';
import { useSelector } from 'react-redux';
import { useL10n } from '@/l10n';
import { selectPayees } from '@/store/slices/billPay';
import { selectHolidayDays } from '@/store/slices/support';
import { days } from '@/ui/drawers';
import { SelectDateContext } from '@/ui/selectors';
import DropdownSelector from '@/ui/selectors/fields/DropdownSelector';
import { useSelectPayeeDrawer } from './useSelectPayeeDrawer';

interface SelectPayeeProps {
  /** Id of the selected payee, or an empty string. */
  selected?: string;
  onSelect(payeeId: string): void;
  error?: string;
}

/** Returns the selected payee, and limits the form's date input to the days on which they can be paid. */
function useSelectPayee(selected: string) {
  const payee = useSelector(selectPayees).find(({ id }) => id === selected);
  const holidays = useSelector(selectHolidayDays);
  const { setMinDate, setDisabledDates } = useContext(SelectDateContext);
  // Removes the time, if any. The date is in the bank's time zone, so it isn't converted.
  const earliestDay = payee?.delivery_options?.[0]?.date?.slice(0, 'yyyy-MM-dd'.length) || days.today();
  useEffect(() => setMinDate(earliestDay), [setMinDate, earliestDay]);
  useEffect(() => setDisabledDates(holidays), [setDisabledDates, holidays]);
  return payee;
}

export function SelectPayee({ selected = '', onSelect, error }: SelectPayeeProps) {
  const { t } = useL10n();
  const payee = useSelectPayee(selected);
  const { open } = useSelectPayeeDrawer(selected, onSelect);
  return (
    <DropdownSelector
      label={t('bill-pay-label-payee', 'To')}
      placeholder={t('bill-pay-placeholder-payee', 'Payee')}
      selected={payee?.value}
      onPress={open}
      error={error}
      testID="select-payee-dropdown"
    />
  );
}
