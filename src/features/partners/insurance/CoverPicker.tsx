/*
 * Shows one amount of a quote as a labelled picker, with a drawer that explains the label. The
 * component keeps no amount itself: a choice goes to `onChange`, and the picker shows it when the
 * parent passes it back in `cover.value`.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useL10n } from '@/l10n';
import { formatUtils } from '@/library';
import type { CoverChoice } from '@/store/older/records';
import { VTouchableOpacity } from '@/ui/buttons/VTouchableOpacity';
import { useSimpleConfirmationDrawer } from '@/ui/drawers';
import { Icon } from '@/ui/icon/Icon';
import { PickerCollapsable, PickerItem } from '@/ui/inputs/pickers/PickerCollapsable';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';

interface CoverPickerProps {
  label: string;
  /** Explanation of the label, shown in a drawer. */
  help: string;
  /**
   * The value may be missing from the options: 300 with the options 250 and 500 gives the list
   * 300, 250, 500.
   */
  cover: CoverChoice;
  disabled: boolean;
  /**
   * Receives a number in the same unit as the options, because the picker's value is converted
   * with `Number` first.
   */
  onChange(value: number): void;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/** Picker for one amount of an insurance quote, such as the deductible. */
export function CoverPicker({
  label,
  help,
  cover: { value, options },
  disabled,
  onChange,
  style,
  testID,
}: CoverPickerProps) {
  const { t } = useL10n();
  const drawer = useSimpleConfirmationDrawer({
    title: t('insurance-title-explanation', 'What Does This Mean?'),
    description: help,
    confirmLabel: t('insurance-button-got-it', 'Got It'),
    // The drawer only informs, so confirming it has nothing to do.
    confirmAction: () => {},
  });
  // The picker selects another item if its value isn't in the list.
  const amounts = options.includes(value) ? options : [value, ...options];
  // The label above is the button for the explanation, so the picker gets the same text as its own
  // label.
  return (
    <View style={style}>
      <VTouchableOpacity
        accessibilityHint={t('insurance-hint-explanation', 'Explains it')}
        onPress={drawer.open}
        style={styles.label}
      >
        <TextComponent label shrink>
          {label}
        </TextComponent>
        <Icon aria-hidden icon="info" size={15} color={Colors.DARK_GREY} />
      </VTouchableOpacity>
      <PickerCollapsable
        label={label}
        selectedValue={value}
        disabled={disabled}
        testID={testID}
        onValueChange={(amount) => onChange(Number(amount))}
      >
        {amounts.map((amount) => (
          <PickerItem key={amount} label={formatUtils.currency(amount)} value={amount} />
        ))}
      </PickerCollapsable>
    </View>
  );
}

const styles = StyleSheet.create({
  label: { flexDirection: 'row', alignItems: 'center', gap: 6, minHeight: 44 },
});
