import { useDisplayValue } from '@/hooks/displayValues';
import { useL10n } from '@/l10n';
import { FREQUENCIES, useInstitution } from '@/library';
import { useSelectionDrawer } from '@/ui/drawers';
import { type WithSelectorComponent, withSelectorType } from './fields/withSelectorType';
import { useTranslatedFrequency } from './useTranslatedFrequency';

interface SelectFrequencyProps {
  /** A key of `FREQUENCIES`. */
  choice?: string;
  onSelect(id: string): void;
  /** Is given the English text, which the server knows. */
  onDisplay?(text: string): void;
  /** Texts such as "Once". */
  excludedFrequencies?: readonly string[];
  error?: string;
}

/** The field for how often something happens. */
export const SelectFrequency = withSelectorType(function SelectFrequency({
  SelectorComponent,
  choice = 'ONCE',
  onSelect,
  onDisplay,
  excludedFrequencies = [],
  error,
}: SelectFrequencyProps & WithSelectorComponent) {
  const { t } = useL10n();
  const translate = useTranslatedFrequency();
  const institution = useInstitution();
  const hidden = [
    ...excludedFrequencies,
    ...(institution?.disable_daily_transfer ? [FREQUENCIES.DAILY] : []),
    ...(institution?.disable_semimonthly_transfer ? [FREQUENCIES.FIRST_AND_FIFTHTEENTH] : []),
  ];
  const all = Object.entries(FREQUENCIES);
  const { open } = useSelectionDrawer({
    title: t('transfer-title-frequency', 'Frequency'),
    options: all
      .filter(([, value]) => !hidden.includes(value))
      .map(([id, value]) => ({ id, value, displayValue: translate(value) })),
    choice,
    onSelect,
  });
  const text = useDisplayValue<string>(all.find(([id]) => id === choice)?.[1] ?? '', onDisplay);
  return (
    <SelectorComponent
      selected={translate(text)}
      label={t('transfer-form-label-frequency', 'Frequency')}
      onPress={open}
      error={error}
    />
  );
});
