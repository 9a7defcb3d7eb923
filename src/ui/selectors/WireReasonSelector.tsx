import { useL10n } from '@/l10n';
import { useSelectionDrawer } from '@/ui/drawers';
import { type WithSelectorComponent, withSelectorType } from './fields/withSelectorType';

interface WireReasonSelectorProps {
  wireReasons: readonly string[];
  selected?: string;
  /** Called with an empty string when the member deselects the reason. */
  onSelect(reason: string): void;
  label?: string;
  placeholder?: string;
  error?: string;
}

/** Selects the purpose of a wire from the institution's list. */
const WireReasonSelector = withSelectorType(function WireReasonSelector({
  SelectorComponent,
  wireReasons,
  selected,
  onSelect,
  label,
  placeholder,
  error,
}: WireReasonSelectorProps & WithSelectorComponent) {
  const { t } = useL10n();
  const { open } = useSelectionDrawer({
    title: t('wire-reason-title', 'Wire reason'),
    options: wireReasons.map((reason) => ({ id: reason, value: reason })),
    choice: selected,
    allowDeselect: true,
    onSelect,
  });
  return <SelectorComponent selected={selected} label={label} placeholder={placeholder} onPress={open} error={error} />;
});

export default WireReasonSelector;
