/*
 * Draws two buttons side by side in a layer that lies over the list and opens the filter or the
 * sort drawer through the handlers it receives. It holds no selection itself: the caller passes
 * the number of selected filter options and whether any is deselected, and these two values decide
 * the text of the first button.
 */
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useL10n } from '@/l10n';
import { VTouchableOpacity } from '@/ui/buttons/VTouchableOpacity';
import { Icon } from '@/ui/icon/Icon';
import { useLimitedSize } from '@/ui/inputs/textScale';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { ToastFreeArea } from '@/ui/toasts/ToastFreeArea';

interface FilterSortButtonProps {
  openSortDrawer(): void;
  openFilterDrawer(): void;
  /**
   * Counts the selected options, not the deselected ones: with two of six switched off, the button
   * reads "Filters (4)". The number only appears if filtersBeenSet is true; otherwise the text is
   * "Filter".
   */
  filterCount: number;
  /** True if at least one filter option is deselected. */
  filtersBeenSet: boolean;
}

/** "Filter" and "Sort" buttons, which float above the end of the list. */
export function FilterSortButton({
  openSortDrawer,
  openFilterDrawer,
  filterCount,
  filtersBeenSet,
}: FilterSortButtonProps) {
  const { t } = useL10n();
  // The larger of the inset and 32 is used, not their sum: an inset of 34 puts the buttons 34
  // above the edge, and an inset of 0 still leaves 32.
  const { bottom } = useSafeAreaInsets();
  // At a larger size, the two buttons wouldn't fit side by side on a small phone.
  const fontSize = useLimitedSize(14, 1.5);
  return (
    <View style={[styles.layer, { bottom: Math.max(bottom, 32) }]}>
      <ToastFreeArea ifPossible style={styles.pair}>
        <VTouchableOpacity
          accessibilityLabel={t('access-manager-title-filters', 'Filters')}
          accessibilityHint={t('access-manager-hint-filters', 'Open user filter options')}
          onPress={openFilterDrawer}
          style={styles.half}
        >
          <Icon aria-hidden icon="filter-2" size={16} color={Colors.ON_PRIMARY} />
          <TextComponent semiBold style={[styles.text, { fontSize }]}>
            {filtersBeenSet
              ? t('access-manager-button-filters', `Filters (${filterCount})`, { filterCount })
              : t('access-manager-button-filter', 'Filter')}
          </TextComponent>
        </VTouchableOpacity>
        <View style={styles.divider} />
        <VTouchableOpacity
          accessibilityLabel={t('access-manager-label-sort', 'Sort users')}
          accessibilityHint={t('access-manager-hint-sort', 'Open user sorting options')}
          onPress={openSortDrawer}
          style={styles.half}
        >
          <Icon aria-hidden icon="velto-transfer" size={16} color={Colors.ON_PRIMARY} style={styles.upAndDown} />
          <TextComponent semiBold style={[styles.text, { fontSize }]}>
            {t('access-manager-button-sort', 'Sort')}
          </TextComponent>
        </VTouchableOpacity>
      </ToastFreeArea>
    </View>
  );
}

const styles = StyleSheet.create({
  layer: { position: 'absolute', left: 20, right: 20, alignItems: 'center', pointerEvents: 'box-none' },
  pair: {
    flexDirection: 'row',
    borderRadius: 24,
    backgroundColor: Colors.PRIMARY_GROUND,
    shadowColor: Colors.BLACK,
    shadowOffset: { width: 0, height: 4 },
    shadowOpacity: 0.25,
    shadowRadius: 8,
    elevation: 6,
  },
  half: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 48, paddingHorizontal: 20 },
  text: { color: Colors.ON_PRIMARY },
  divider: { width: 1, marginVertical: 12, backgroundColor: Colors.ON_PRIMARY },
  upAndDown: { transform: [{ rotate: '90deg' }] },
});
