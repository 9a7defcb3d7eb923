import { memo } from 'react';
import { type ColorValue, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Animated from 'react-native-reanimated';
import { useLongWaitMessage } from '@/hooks/useLongWaitMessage';
import { useL10n } from '@/l10n';
import { useTextScale } from '@/ui/inputs/textScale';
import { Transition } from '@/ui/motion/Transition';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { getContentWidth } from './contentWidth';
import { FEED_ROW_HEIGHT, styles as rowStyles } from './feedRowStyles';

interface RowLoaderProps {
  /** Number of skeleton rows. */
  count?: number;
  /** Number of nested paddings on each side: 1 on a page, 2 on a card. */
  nestedPaddingFactor?: number;
  /** Colour of the shimmer animation. */
  foregroundColor?: string;
  backgroundColor?: string;
  testID?: string;
  customContainerStyle?: StyleProp<ViewStyle>;
}

const LIGHT = {
  animationName: { '0%': { opacity: 0 }, '35%': { opacity: 1 }, '70%': { opacity: 0 }, '100%': { opacity: 0 } },
  animationDuration: 1600,
  animationIterationCount: 'infinite',
  animationTimingFunction: 'ease-in-out',
} as const;

const LATE = { animationDelay: 250 };

/** Position and size of a bar within its row. */
type Place = ViewStyle & { top: number };

const TITLE: Place = { top: 3, left: 0, width: '40%' };
const SECOND_LINE: Place = { top: 23, left: 0, width: '15%' };
const AMOUNT: Place = { top: 3, right: 0, width: '25%' };

const DIVIDER: Place = { top: 49, width: '100%', height: 1, borderRadius: 0 };

interface BarsProps {
  count: number;
  places: readonly Place[];
  /** Font scale, by which the height of the rows is multiplied. */
  scale: number;
  color: ColorValue;
}

function Bars({ count, places, scale, color }: BarsProps) {
  return Array.from({ length: count }, (_, row) =>
    places.map((place) => {
      const top = scale * (row * FEED_ROW_HEIGHT + place.top);
      return <View key={`${top} ${place.width}`} style={[styles.bar, place, { top, backgroundColor: color }]} />;
    }),
  );
}

/** Skeleton rows in the layout of the home feed. After ten seconds, a message explains the wait. */
export const RowLoader = memo(function RowLoader({
  count = 1,
  nestedPaddingFactor = 2,
  foregroundColor = Colors.LIGHT_GREY,
  backgroundColor = Colors.SMOKE_GREY,
  testID = 'feed-row-loader',
  customContainerStyle,
}: RowLoaderProps) {
  const message = useLongWaitMessage();
  const { t } = useL10n();
  const scale = useTextScale();
  return (
    <View style={customContainerStyle}>
      <View style={[styles.column, { maxWidth: getContentWidth(nestedPaddingFactor) }]}>
        <Transition visible={message !== ''} anIn="fadeInAndUp" anOut="none">
          <TextComponent aria-live="polite" style={rowStyles.waitMessage}>
            {message}
          </TextComponent>
        </Transition>
        {/* The key restarts the animation when the number of rows changes, so that all rows stay in sync. */}
        <View
          key={count}
          testID={testID}
          accessible
          accessibilityRole="progressbar"
          accessibilityLabel={t('loader-label', 'Loading')}
          // 24 is the padding above the first row and below the last row, which are both omitted.
          style={{ height: scale * (count * FEED_ROW_HEIGHT - 24) }}
        >
          <Bars count={count} places={[TITLE, SECOND_LINE, AMOUNT]} scale={scale} color={backgroundColor} />
          <Bars count={count - 1} places={[DIVIDER]} scale={scale} color={backgroundColor} />
          {/* One animated view for all rows, because many animated views are slow on phones. */}
          <Animated.View style={[styles.light, LIGHT]}>
            <Bars count={count} places={[TITLE, SECOND_LINE]} scale={scale} color={foregroundColor} />
          </Animated.View>
          <Animated.View style={[styles.light, LIGHT, LATE]}>
            <Bars count={count} places={[AMOUNT]} scale={scale} color={foregroundColor} />
          </Animated.View>
        </View>
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  column: { width: '100%', alignSelf: 'center' },
  bar: { position: 'absolute', height: 12, borderRadius: 4 },
  light: { ...StyleSheet.absoluteFill, opacity: 0 },
});
