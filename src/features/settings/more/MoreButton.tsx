/*
 * Provides the two building blocks of the More menu, a pressable row and a section heading, so
 * that its sections share the same spacing and accessibility behaviour. Both are stateless: the
 * caller supplies the texts and, for a row, the press handler and the loading state.
 */
import { StyleSheet, View } from 'react-native';
import { ItemSeparator } from '@/ui/buttons/ItemSeparator';
import { VTouchableOpacity } from '@/ui/buttons/VTouchableOpacity';
import { Icon } from '@/ui/icon/Icon';
import { BouncingDots } from '@/ui/motion/BouncingDots';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';

interface MoreButtonProps {
  title: string;
  onPress(): void;
  chevron?: boolean;
  /** Hides the separator below the row. */
  isLast?: boolean;
  /**
   * Blocks presses and shows moving dots in place of the chevron, so a slow request can't be
   * started twice from the same row.
   */
  loading?: boolean;
}

/**
 * The `testID` is derived from the displayed title, so it changes with the translation or the
 * configured name.
 */
export function MoreButton({ title, onPress, chevron = false, isLast = false, loading = false }: MoreButtonProps) {
  return (
    <>
      <VTouchableOpacity
        onPress={onPress}
        disabled={loading}
        aria-busy={loading}
        testID={`more-button-${title}`}
        style={styles.row}
      >
        <TextComponent p1 black style={styles.title}>
          {title}
        </TextComponent>
        {loading && <BouncingDots size={20} color={Colors.MEDIUM_GREY} />}
        {chevron && !loading && <Icon aria-hidden icon="chevron-right" size={20} color={Colors.MEDIUM_GREY} />}
      </VTouchableOpacity>
      {!isLast && <ItemSeparator style={styles.separator} />}
    </>
  );
}

interface HeaderSectionProps {
  title: string;
  icon: string;
}

export function HeaderSection({ title, icon }: HeaderSectionProps) {
  // `accessible` makes the heading a single element for screen readers, which announce the label
  // once instead of visiting icon and text separately.
  return (
    <View accessible accessibilityRole="header" accessibilityLabel={title} accessibilityHint="" style={styles.heading}>
      <Icon aria-hidden icon={icon} size={18} color={Colors.PRIMARY} />
      <TextComponent p1 semiBold black testID={`${title}-text`} style={styles.title}>
        {title}
      </TextComponent>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 52,
    paddingVertical: 14,
    paddingHorizontal: 20,
  },
  title: { flex: 1 },
  separator: { marginVertical: 0, marginHorizontal: 20 },
  heading: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingVertical: 12,
    paddingHorizontal: 20,
    backgroundColor: Colors.PRIMARY_10,
  },
});
