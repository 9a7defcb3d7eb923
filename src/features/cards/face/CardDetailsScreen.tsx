import { memo } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { clamp, useAnimatedStyle, useDerivedValue } from 'react-native-reanimated';
import type { CardRecord } from '@/store/slices/cardControls';
import { OWN_LAYER } from '@/ui/layers/ownLayer';
import type { SnapPage } from '@/ui/lists/AnimatedFlatListSnap';
import { CARD_BREADCRUMB_SCALE, CARD_COLUMN_WIDTH, CARD_CONTAINER_PADDING, cardStyles } from '../cardLayout';
import { Card } from './Card';

/** Returns the style of a card `pages` away from the centre. The edges of neighbouring cards stay visible. */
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

/** A page of the carousel, animated with the scroll position. */
export const CardDetailsScreen = memo(function CardDetailsScreen({
  card,
  currentOffset,
  screenOffset,
  width,
}: SnapPage & { card: CardRecord }) {
  // Cards are invisible from two pages away, so their animation stops there.
  const pages = useDerivedValue(() => clamp((screenOffset - currentOffset.get()) / width, -2, 2));
  const style = useAnimatedStyle(() => getCarouselCardStyle(pages.get(), width));
  return (
    <Animated.View
      // Without this layer, Android fades the image and the text separately.
      renderToHardwareTextureAndroid
      style={[cardStyles.cardPage, styles.page, OWN_LAYER, style]}
    >
      {/* A replacement may have the same id. The new key hides the old card's number if it was revealed. */}
      <Card key={card.last_four_digits} card={card} />
    </Animated.View>
  );
});

const styles = StyleSheet.create({
  // Space for the flip animation, which would otherwise be cut off at the top.
  page: { justifyContent: 'center', marginTop: 20 },
});
