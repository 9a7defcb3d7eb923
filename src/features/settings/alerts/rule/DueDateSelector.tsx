/*
 * Shows the chosen reminder offset and opens a drawer to change it. The drawer works with string
 * ids while the form holds a number, so the value is converted in both directions.
 */
import { View } from 'react-native';
import { useL10n } from '@/l10n';
import { modules } from '@/library';
import { useSelectionDrawer } from '@/ui/drawers';
import FloatingLabelSelector from '@/ui/selectors/fields/FloatingLabelSelector';
import { FieldTitle } from '../fields/FieldTitle';

interface DueDateSelectorProps {
  title?: string;
  label: string;
  error?: string;
  /** Number of days between the reminder and the due date. */
  selected: number | null | undefined;
  onSelect(days: number): void;
}

export function DueDateSelector({ title, label, error, selected, onSelect }: DueDateSelectorProps) {
  const { t } = useL10n();
  const options = modules.alerts.useTranslatedDueDateOptions();
  // A selection of 3 is passed as "3", and picking "3" calls onSelect(3). The typeof check keeps 0
  // as a real choice, which a truthiness test would drop. Each option's own id is replaced by its
  // value for the drawer, but the label lookup below still compares the original id with the
  // number.
  const drawer = useSelectionDrawer({
    title: t('enhanced-alert-drawer-title-due-date', 'Due date reminder'),
    options: options.map((option) => ({ ...option, id: option.value })),
    choice: typeof selected === 'number' ? String(selected) : undefined,
    onSelect: (id) => onSelect(Number(id)),
  });
  return (
    <View>
      <FieldTitle text={title} />
      <FloatingLabelSelector
        label={label}
        selected={options.find(({ id }) => id === selected)?.displayValue}
        error={error}
        onPress={drawer.open}
      />
    </View>
  );
}
