/*
 * Renders one country of a selectable list: flag, name and, when chosen, a check mark. The row
 * keeps no selection of its own. A press only calls `onPress`, so the check mark changes once the
 * parent renders again with a new `isSelected`.
 */
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { TOUCHABLE_OPACITY_ACTIVE_OPACITY } from '@/constants';
import { useL10n } from '@/l10n';
import { ItemSeparator } from '@/ui/buttons/ItemSeparator';
import { Icon } from '@/ui/icon/Icon';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import type { Country } from './countries';

interface CountryRowProps {
  country: Country;
  isSelected: boolean;
  /**
   * Chooses the end of the row: the last one gets 32 points of bottom padding and no separator,
   * the others a separator and no padding.
   */
  isLast: boolean;
  onPress(): void;
}

/**
 * The label doubles as the accessible name, so the flag inside the button isn't part of it.
 */
export function CountryRow({ country: { flag, label }, isSelected, isLast, onPress }: CountryRowProps) {
  const { t } = useL10n();
  return (
    <View style={isLast && styles.last}>
      <TouchableOpacity
        accessibilityRole="checkbox"
        accessibilityLabel={label}
        accessibilityHint={t(
          'card-controls-hint-travel-note-country-option',
          `Press to toggle country option ${label}`,
          { countryLabel: label },
        )}
        aria-checked={isSelected}
        activeOpacity={TOUCHABLE_OPACITY_ACTIVE_OPACITY}
        onPress={onPress}
        style={styles.row}
      >
        <TextComponent h3>{flag}</TextComponent>
        <TextComponent p1 dark style={styles.label}>
          {label}
        </TextComponent>
        {isSelected && <Icon aria-hidden icon="check" size={20} color={Colors.PRIMARY} />}
      </TouchableOpacity>
      {!isLast && <ItemSeparator style={styles.separator} />}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 56, paddingVertical: 8 },
  label: { flex: 1 },
  separator: { marginVertical: 0 },
  last: { paddingBottom: 32 },
});
