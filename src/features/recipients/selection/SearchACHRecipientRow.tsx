/*
 * Draws one row of the recipient menu, with a check mark if it is selected. The texts arrive
 * already split at the search matches, so the row only styles them, and it holds no state:
 * selection and the effect of a press come from the list.
 */
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';
import { TOUCHABLE_OPACITY_ACTIVE_OPACITY } from '@/constants';
import { triggerHaptic } from '@/platform/haptics';
import { Icon } from '@/ui/icon/Icon';
import { Colors } from '@/ui/theme/Colors';
import type { TextChunk } from './matchTextMulti';
import { TextMatch } from './TextMatch';

interface SearchACHRecipientRowProps {
  /**
   * Chunks in reading order. For the name "Anna" and the term "nn" they are "A", "nn" and "a", of
   * which only the second has `match` set.
   */
  name: TextChunk[];
  /**
   * Empty for a missing or blank nickname, since empty chunks are dropped; the second line is then
   * left out.
   */
  nickname: TextChunk[];
  isSelected: boolean;
  onPress(): void;
}

export function SearchACHRecipientRow({ name, nickname, isSelected, onPress }: SearchACHRecipientRowProps) {
  const press = () => {
    triggerHaptic('selection');
    onPress();
  };
  return (
    <TouchableOpacity
      accessibilityRole="menuitem"
      accessibilityState={{ selected: isSelected }}
      // For browsers, where `aria-selected` isn't supported on menu items.
      aria-current={isSelected}
      activeOpacity={TOUCHABLE_OPACITY_ACTIVE_OPACITY}
      onPress={press}
      style={styles.row}
    >
      <View style={styles.texts}>
        <TextMatch matches={name} p1 black />
        {nickname.length > 0 && <TextMatch matches={nickname} p2 mediumGrey />}
      </View>
      {isSelected && (
        <Animated.View entering={FadeIn} exiting={FadeOut}>
          <Icon aria-hidden icon="check" size={20} color={Colors.PRIMARY} />
        </Animated.View>
      )}
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    paddingHorizontal: 20,
    paddingVertical: 12,
    backgroundColor: Colors.WHITE,
  },
  texts: { flexShrink: 1, gap: 4 },
});
