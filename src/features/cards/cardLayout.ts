import { Dimensions, StyleSheet } from 'react-native';
import { LinearTransition } from 'react-native-reanimated';
import { COLUMN_WIDTH } from '@/ui/screens/page';
import { Colors } from '@/ui/theme/Colors';

/** Horizontal space on each side of a card in the carousel. */
export const CARD_CONTAINER_PADDING = 36;
/** Space between the edge of a card and its text. */
export const CARD_PADDING = 20;
/** Scale of the previous and next card in the carousel. */
export const CARD_BREADCRUMB_SCALE = 0.9;
/** Width of the network's logo, as a fraction of the card's width. */
export const CARD_NETWORK_WIDTH = 0.2;
/** Width of the logo on a small card, as a fraction of the card's width. */
export const CARD_NETWORK_WIDTH_BASIC = 1 / 3;
export const CARD_LOCKED_OPACITY = 0.25;
export const CARD_LOCKED_ANIMATION_DURATION = 200;
/** Layout animation for adding and removing rows and notices. */
export const LAYOUT_CONFIG = LinearTransition.duration(200);

/** Aspect ratio of a standard payment card (ISO/IEC 7810 ID-1). */
const CARD_ASPECT_RATIO = 1.586;

// The app only runs in portrait orientation, so the width never changes.
const SCREEN_WIDTH = Dimensions.get('window').width;
/** Width of a card, including its paddings. */
export const CARD_COLUMN_WIDTH = Math.min(SCREEN_WIDTH, COLUMN_WIDTH);

const shadow = { boxShadow: `0 2px 12px ${Colors.SCRIM}1a` };

export const cardStyles = StyleSheet.create({
  card: { width: '100%', aspectRatio: CARD_ASPECT_RATIO, borderRadius: 18, ...shadow },
  cardPage: {
    width: SCREEN_WIDTH,
    height: (CARD_COLUMN_WIDTH - 1.5 * CARD_CONTAINER_PADDING) / CARD_ASPECT_RATIO,
    paddingHorizontal: (SCREEN_WIDTH - CARD_COLUMN_WIDTH) / 2 + CARD_CONTAINER_PADDING,
    marginBottom: 16,
  },
  previewFrame: { width: 95, height: 60, borderRadius: 12 },
  previewCard: { borderRadius: 10 },
});
