/*
 * Lets a member choose how often a transfer repeats. The field shows the translated label of the
 * current choice, and a press opens a drawer with the frequencies that are neither excluded by the
 * caller nor disabled by the institution. The drawer works with the keys of `FREQUENCIES`, while
 * exclusion works with its values.
 */
import { useL10n } from '@/l10n';
import { FREQUENCIES, getFrequencyLabel, useInstitution } from '@/library';
import { useSelectionDrawer } from '@/ui/drawers';
import { type WithSelectorComponent, withSelectorType } from './fields/withSelectorType';
import { useTranslatedFrequency } from './useTranslatedFrequency';

interface SelectFrequencyProps {
  /** A key of `FREQUENCIES`, such as "ONCE". */
  choice?: string;
  onSelect(id: string): void;
  /** Values of `FREQUENCIES`, such as "Once". */
  excludedFrequencies?: readonly string[];
  error?: string;
}

export const SelectFrequency = withSelectorType(function SelectFrequency({
  SelectorComponent,
  choice = 'ONCE',
  onSelect,
  excludedFrequencies = [],
  error,
}: SelectFrequencyProps & WithSelectorComponent) {
  const { t } = useL10n();
  const translate = useTranslatedFrequency();
  const institution = useInstitution();
  // Holds values, not keys: excluding "Once" removes the option with the id "ONCE", but excluding
  // "ONCE" would remove nothing. While no institution is available, only the caller's exclusions
  // apply.
  const hidden = [
    ...excludedFrequencies,
    ...(institution?.disable_daily_transfer ? [FREQUENCIES.DAILY] : []),
    ...(institution?.disable_semimonthly_transfer ? [FREQUENCIES.FIRST_AND_FIFTHTEENTH] : []),
  ];
  const { open } = useSelectionDrawer({
    title: t('transfer-title-frequency', 'Frequency'),
    options: Object.entries(FREQUENCIES)
      .filter(([, value]) => !hidden.includes(value))
      .map(([id, value]) => ({ id, value, displayValue: translate(value) })),
    choice,
    onSelect,
  });
  return (
    <SelectorComponent
      selected={translate(getFrequencyLabel(choice))}
      label={t('transfer-form-label-frequency', 'Frequency')}
      onPress={open}
      error={error}
    />
  );
});
