import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import type { CardRecord } from '@/store/slices/cardControls';
import { SvgImage } from '@/ui/pictures/SvgImage';
import { Colors } from '@/ui/theme/Colors';
import { CARD_LOCKED_ANIMATION_DURATION, CARD_LOCKED_OPACITY, cardStyles } from '../cardLayout';
import { CardLogo } from './CardLogo';

interface CardContainerProps extends PropsWithChildren {
  card: CardRecord;
  /** Renders the small card of a list row. */
  basic?: boolean;
}

/** Background of a payment card, with the bank's image and the network's logo. The children are rendered on top. */
export function CardContainer({ card, basic = false, children }: CardContainerProps) {
  const isLocked = card.state === 'locked';
  const radius = basic && cardStyles.previewCard;
  return (
    <View style={[cardStyles.card, radius, basic ? styles.light : styles.dark]}>
      <Animated.View style={[styles.art, FADE, radius, isLocked && styles.locked]}>
        {card.image && <SvgImage xml={card.image} />}
      </Animated.View>
      {!(basic && isLocked) && <CardLogo network={card.network} basic={basic} />}
      {children}
    </View>
  );
}

const FADE = {
  transitionProperty: 'opacity',
  transitionDuration: CARD_LOCKED_ANIMATION_DURATION,
  transitionTimingFunction: 'ease-in-out',
} as const;

const styles = StyleSheet.create({
  // Keeps the white text legible when the image of a locked card fades.
  dark: { backgroundColor: Colors.DARK_GREY },
  light: { backgroundColor: Colors.WHITE },
  art: {
    ...StyleSheet.absoluteFill,
    overflow: 'hidden',
    borderRadius: cardStyles.card.borderRadius,
    backgroundColor: Colors.PRIMARY,
  },
  locked: { opacity: CARD_LOCKED_OPACITY },
});
