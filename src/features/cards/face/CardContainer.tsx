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
  /** The small card of a row. */
  basic?: boolean;
}

/** A piece of plastic with the bank's picture and the network's mark. What is written on it stands above both. */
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
  // White texts stay legible on a picture that has faded.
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
