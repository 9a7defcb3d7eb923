import { memo } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Animated from 'react-native-reanimated';
import { useLongWaitMessage } from '@/hooks/useLongWaitMessage';
import { useL10n } from '@/l10n';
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
  const light = (delayMs: number) => ({
    animationName: {
      '0%': { backgroundColor },
      '35%': { backgroundColor: foregroundColor },
      '70%': { backgroundColor },
      '100%': { backgroundColor },
    },
    animationDuration: 1600,
    animationDelay: delayMs,
    animationIterationCount: 'infinite' as const,
    animationTimingFunction: 'ease-in-out' as const,
  });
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
        >
          {Array.from({ length: count }, (_, index) => {
            const isLast = index === count - 1;
            return (
              // biome-ignore lint/suspicious/noArrayIndexKey: the rows are all alike
              <View key={index} style={isLast ? styles.lastRow : styles.row}>
                <Animated.View style={[styles.bar, styles.title, { backgroundColor }, light(0)]} />
                <Animated.View style={[styles.bar, styles.secondLine, { backgroundColor }, light(0)]} />
                <Animated.View style={[styles.bar, styles.amount, { backgroundColor }, light(250)]} />
                {!isLast && <View style={[styles.divider, { backgroundColor }]} />}
              </View>
            );
          })}
        </View>
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  column: { width: '100%', alignSelf: 'center' },
  row: { height: FEED_ROW_HEIGHT },
  // The first row has no padding above and the last none below, nor a border.
  lastRow: { height: FEED_ROW_HEIGHT - 24 },
  bar: { position: 'absolute', height: 12, borderRadius: 4 },
  title: { top: 3, left: 0, width: '40%' },
  amount: { top: 3, right: 0, width: '25%' },
  secondLine: { top: 23, left: 0, width: '15%' },
  divider: { position: 'absolute', top: 49, left: 0, right: 0, height: 1 },
});
