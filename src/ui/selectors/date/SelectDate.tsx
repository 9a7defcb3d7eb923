import { useEffect, useState } from 'react';
import { useL10n } from '@/l10n';
import { formatUtils, useReferenceTo } from '@/library';
import { days, useCalendarDrawer } from '@/ui/drawers';
import { type WithSelectorComponent, withSelectorType } from '../fields/withSelectorType';
import { findFirstAllowedDay } from './findFirstAllowedDay';

/** All dates are strings such as "2024-03-05", in the local time zone. */
interface SelectDateProps {
  /** Null if no date is selected. Defaults to today. */
  date?: string | null;
  minDate?: string;
  maxDate?: string;
  disabledDates?: readonly string[];
  disallowWeekends?: boolean;
  /**
   * Called with the date that the member selects. Also called to replace a `date` that is too early with the first
   * allowed date, and to restore the original date once it is allowed.
   */
  onSelect(day: string): void;
  label?: string;
  icon?: string;
  error?: string;
}

/** Returns a function that formats a date as the date field does: "Today" or "3/5/2024". */
export function useFormatDay(): (day: string | null) => string {
  const { t } = useL10n();
  return (day) => (day === days.today() ? t('select-date-label-today', 'Today') : formatUtils.americanDate(day));
}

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
  /** The date that was too early, and the first allowed date, which replaced it. */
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
