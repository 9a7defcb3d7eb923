import { memo } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { clamp, useAnimatedStyle, useDerivedValue } from 'react-native-reanimated';
import type { CardRecord } from '@/store/slices/cardControls';
import { OWN_LAYER } from '@/ui/layers/ownLayer';
import type { SnapPage } from '@/ui/lists/AnimatedFlatListSnap';
import { CARD_BREADCRUMB_SCALE, CARD_COLUMN_WIDTH, CARD_CONTAINER_PADDING, cardStyles } from '../cardLayout';
import { Card } from './Card';

/**
 * How a card looks that is so many pages away from the middle. Its neighbours are drawn towards it, so that their edges
 * tell that there are more.
 */
export function getCarouselCardStyle(pages: number, width: number) {
  'worklet';
  const half = width / 2;
  const cardHalf = Math.min(half, CARD_COLUMN_WIDTH / 2) - 1.5 * CARD_CONTAINER_PADDING;
  return {
    opacity: 1 - 0.5 * Math.abs(pages),
    transform: [
      { translateX: pages * (CARD_BREADCRUMB_SCALE * cardHalf - half) },
      { scale: 1 - (1 - CARD_BREADCRUMB_SCALE) * Math.abs(pages) },
    ],
  };
}

/** A card among its neighbours, moving with the finger. */
export const CardDetailsScreen = memo(function CardDetailsScreen({
  card,
  currentOffset,
  screenOffset,
  width,
}: SnapPage & { card: CardRecord }) {
  // One that is two pages away has faded out. Further away it rests.
  const pages = useDerivedValue(() => clamp((screenOffset - currentOffset.get()) / width, -2, 2));
  const style = useAnimatedStyle(() => getCarouselCardStyle(pages.get(), width));
  return (
    <Animated.View
      // Android would otherwise fade the picture and what is written on it one by one.
      renderToHardwareTextureAndroid
      style={[cardStyles.cardPage, styles.page, OWN_LAYER, style]}
    >
      {/* A replacement may keep the id. Nothing that was revealed of the old card is shown on the new one. */}
      <Card key={card.last_four_digits} card={card} />
    </Animated.View>
  );
});

const styles = StyleSheet.create({
  // A turning card comes towards the eye, and would be cut off above.
  page: { justifyContent: 'center', marginTop: 20 },
});
