import { useEffect, useState } from 'react';
import { useL10n } from '@/l10n';
import { formatUtils, useReferenceTo } from '@/library';
import { days, useCalendarDrawer } from '@/ui/drawers';
import { type WithSelectorComponent, withSelectorType } from '../fields/withSelectorType';
import { findFirstAllowedDay } from './findFirstAllowedDay';

/** Every day is a text such as "2024-03-05", on the phone's own calendar. */
interface SelectDateProps {
  /** Null while none is chosen, and today when absent. */
  date?: string | null;
  minDate?: string;
  maxDate?: string;
  disabledDates?: readonly string[];
  disallowWeekends?: boolean;
  /** Is given the day that was chosen, and the first possible one when the form's is too early, until that is possible. */
  onSelect(day: string): void;
  label?: string;
  icon?: string;
  error?: string;
}

/** Gives a function that writes a day as its field does. */
export function useFormatDay(): (day: string | null) => string {
  const { t } = useL10n();
  return (day) => (day === days.today() ? t('select-date-label-today', 'Today') : formatUtils.americanDate(day));
}

/** The field for a calendar day. */
export const SelectDate = withSelectorType(function SelectDate({
  SelectorComponent,
  date = days.today(),
  minDate = days.today(),
  maxDate,
  disabledDates = [],
  disallowWeekends = false,
  onSelect,
  label,
  icon,
  error,
}: SelectDateProps & WithSelectorComponent) {
  /** The day that was too early, and the one that took its place. */
  const [moved, setMoved] = useState<{ from: string; to: string }>();
  const { open } = useCalendarDrawer({
    date: date ?? undefined,
    minDate,
    maxDate,
    disabledDates,
    disallowWeekends,
    onSelect: (day) => {
      setMoved(undefined);
      onSelect(day);
    },
  });

  const wanted = moved?.to === date ? moved?.from : undefined;
  const earliestDay = wanted && wanted > minDate ? wanted : minDate;
  const firstAllowedDay = findFirstAllowedDay({ minDate: earliestDay, disabledDates, disallowWeekends });
  const adjust = useReferenceTo(onSelect);
  useEffect(() => {
    if (date !== null && (wanted ? firstAllowedDay !== date : firstAllowedDay > date)) {
      setMoved({ from: wanted ?? date, to: firstAllowedDay });
      adjust.current(firstAllowedDay);
    }
  }, [firstAllowedDay, date, wanted, adjust]);

  const { t } = useL10n();
  const describeDay = useFormatDay();
  return (
    <SelectorComponent
      selected={describeDay(date)}
      placeholder={describeDay(days.today())}
      label={label ?? t('select-date-label', 'Date')}
      onPress={open}
      dropdownIcon={icon}
      error={error}
      testID="select-date-dropdown"
    />
  );
});
