/*
 * Turns the features available for a card into a box of rows, using a switch row for toggles and a
 * plain row for the rest. The features hook decides which rows exist and in what order, while the
 * component adds the layout and separators.
 */
import { StyleSheet } from 'react-native';
import Animated, { FadeOut } from 'react-native-reanimated';
import { ActionItemRow, ActionItemRowToggle } from '@/features/feed';
import type { CardRecord } from '@/store/slices/cardControls';
import { Colors } from '@/ui/theme/Colors';
import { LAYOUT_CONFIG } from '../cardLayout';
import { useCardControlFeatures } from './useCardControlFeatures';

/** Actions for the current card. The rows stay mounted when the card changes, and only update their contents. */
export function CardControls({ card }: { card: CardRecord }) {
  const features = useCardControlFeatures(card);
  // Without this exit, a card with no actions would still get the box with its margin and shadow.
  if (features.length === 0) {
    return null;
  }
  return (
    <Animated.View layout={LAYOUT_CONFIG} exiting={FadeOut} style={styles.box}>
      {features.map(({ key, ...feature }, index) => {
        // With three features, indexes 0 and 1 get a separator and index 2, the last row, gets
        // none.
        const isSeparatorVisible = index < features.length - 1;
        return feature.type === 'toggle_feature' ? (
          <ActionItemRowToggle key={key} {...feature} isSeparatorVisible={isSeparatorVisible} />
        ) : (
          <ActionItemRow key={key} {...feature} isSeparatorVisible={isSeparatorVisible} />
        );
      })}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  box: {
    marginHorizontal: 20,
    marginBottom: 20,
    paddingHorizontal: 20,
    borderRadius: 12,
    backgroundColor: Colors.WHITE,
    boxShadow: '0 2px 12px rgba(80, 80, 80, 0.1)',
  },
});
