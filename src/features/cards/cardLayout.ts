import { Dimensions, StyleSheet } from 'react-native';
import { LinearTransition } from 'react-native-reanimated';
import { COLUMN_WIDTH } from '@/ui/screens/page';
import { Colors } from '@/ui/theme/Colors';

/** At either side of a card among its neighbours. */
export const CARD_CONTAINER_PADDING = 36;
/** Between the edges of a card and what is written on it. */
export const CARD_PADDING = 20;
/** Of a card that is one page away. */
export const CARD_BREADCRUMB_SCALE = 0.9;
/** The width of the network's logo, as a share of the card's. */
export const CARD_NETWORK_WIDTH = 0.2;
/** The same on the small card of a row. */
export const CARD_NETWORK_WIDTH_BASIC = 1 / 3;
export const CARD_LOCKED_OPACITY = 0.25;
export const CARD_LOCKED_ANIMATION_DURATION = 200;
/** How rows and notices move when one of them comes or goes. */
export const LAYOUT_CONFIG = LinearTransition.duration(200);

/** That of every payment card in the world. */
const CARD_ASPECT_RATIO = 1.586;

// The application stands upright for good, so the width never changes.
const SCREEN_WIDTH = Dimensions.get('window').width;
/** How much of a page a card takes, with its paddings. */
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
