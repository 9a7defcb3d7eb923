/*
 * Renders filter options as a wrapping row of pill-shaped checkboxes beside a small filter icon
 * and label. The bar keeps no selection state: a press hands the option to the parent, and the
 * look changes only once the parent passes options with a new `selected`.
 */
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { TOUCHABLE_OPACITY_ACTIVE_OPACITY } from '@/constants';
import { useL10n } from '@/l10n';
import { Icon } from '@/ui/icon/Icon';
import { useListMargin } from '@/ui/lists/useListMargin';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';

export interface FilterOption {
  /**
   * May repeat, because the React key joins it with `name`: `card Cards` and `card Credit cards`
   * stay distinct. The pair must be unique within the list.
   */
  key: string;
  name: string;
  selected: boolean;
}

interface FilterBarProps<Option extends FilterOption> {
  options: readonly Option[];
  /**
   * Receives the option as rendered, so its `selected` still holds the value from before the
   * press.
   */
  toggleFilterSelection(option: Option): void;
  /** Hides the filter icon and its label, for a second bar below the first one. */
  hideIcon?: boolean;
}

/** A row of buttons that switch the filters of a list on and off. */
export function FilterBar<Option extends FilterOption>({
  options,
  toggleFilterSelection,
  hideIcon = false,
}: FilterBarProps<Option>) {
  const { t } = useL10n();
  const margin = useListMargin();
  // `hideIcon` drops only the contents of the label container. The container keeps its minimum
  // width of 32, so the options of a second bar stay indented instead of moving to the edge.
  return (
    <View testID="filter-bar" style={[styles.bar, { paddingHorizontal: 20 + margin }]}>
      <View style={styles.label}>
        {!hideIcon && (
          <>
            <Icon aria-hidden icon="filter" size={16} color={Colors.DARK_GREY} />
            <TextComponent tiny dark>
              {t('atm-branch-locator-filter-button', 'Filter')}
            </TextComponent>
          </>
        )}
      </View>
      <View style={styles.options}>
        {options.map((option) => (
          <TouchableOpacity
            key={`${option.key} ${option.name}`}
            accessibilityRole="checkbox"
            accessibilityLabel={option.name}
            aria-checked={option.selected}
            activeOpacity={TOUCHABLE_OPACITY_ACTIVE_OPACITY}
            onPress={() => toggleFilterSelection(option)}
            style={[styles.option, option.selected && styles.selected]}
          >
            {option.selected && <Icon aria-hidden icon="check" size={14} color={Colors.ON_PRIMARY} />}
            <TextComponent p2 semiBold shrink dark style={option.selected && styles.selectedText}>
              {option.name}
            </TextComponent>
          </TouchableOpacity>
        ))}
      </View>
    </View>
  );
}

/**
 * An option has a minimum height, not a fixed one, so it can grow when a long name wraps at
 * `maxWidth`. The radius of 22 is half of 44, which makes the ends round at that height.
 */
const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingVertical: 6,
    backgroundColor: Colors.LIGHT_GRAY,
  },
  label: { alignItems: 'center', minWidth: 32 },
  options: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  option: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    maxWidth: '100%',
    minHeight: 44,
    paddingHorizontal: 16,
    borderWidth: 1,
    borderRadius: 22,
    borderColor: Colors.LIGHT_GREY,
    backgroundColor: Colors.WHITE,
  },
  selected: { borderColor: Colors.PRIMARY, backgroundColor: Colors.PRIMARY_GROUND },
  selectedText: { color: Colors.ON_PRIMARY },
});
