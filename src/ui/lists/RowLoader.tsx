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
  /** How many rows are expected. */
  count?: number;
  /** How many side paddings the rows have on each side of the page. */
  nestedPaddingFactor?: number;
  /** Of the light that runs over the rows. */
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

/** Where something stands within its row. */
type Place = ViewStyle & { top: number };

const TITLE: Place = { top: 3, left: 0, width: '40%' };
const SECOND_LINE: Place = { top: 23, left: 0, width: '15%' };
const AMOUNT: Place = { top: 3, right: 0, width: '25%' };

const DIVIDER: Place = { top: 49, width: '100%', height: 1, borderRadius: 0 };

interface BarsProps {
  count: number;
  places: readonly Place[];
  /** How much larger than designed they are. */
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

/** Grey rows in place of those of the home feed, while they load. A long wait gets a word of explanation. */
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
        {/* Another number of rows starts afresh, so that the light runs over all of them together. */}
        <View
          key={count}
          testID={testID}
          accessible
          accessibilityRole="progressbar"
          accessibilityLabel={t('loader-label', 'Loading')}
          // The first row has no padding above and the last none below, nor a border.
          style={{ height: scale * (count * FEED_ROW_HEIGHT - 24) }}
        >
          <Bars count={count} places={[TITLE, SECOND_LINE, AMOUNT]} scale={scale} color={backgroundColor} />
          <Bars count={count - 1} places={[DIVIDER]} scale={scale} color={backgroundColor} />
          {/* The light shines on all rows at once: a phone feels each view that moves by itself. */}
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
