/*
 * Shows a web page and drives a thin progress bar from its load events. Two shared values hold the
 * bar's state: `progress` shifts it and `opacity` fades it, so loading doesn't rerender the
 * component. In each load event, the caller's own handler runs before the bar is animated.
 */
import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect } from 'react';
import { Dimensions, StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withDelay, withTiming } from 'react-native-reanimated';
import { useNavigate } from '@/hooks/navigation/useNavigate';
import { useL10n } from '@/l10n';
import { WebPage } from '@/platform/WebPage';
import type { WebPageProps } from '@/platform/WebPage.types';
import { Button } from '@/ui/buttons/Button';
import { Icon } from '@/ui/icon/Icon';
import { useTextScale } from '@/ui/inputs/textScale';
import { Colors } from '@/ui/theme/Colors';

const TRAVEL = Dimensions.get('window').width;
const MOTION = { duration: 250 };

/**
 * Web page that fills the screen, with a progress bar at the top. Adds a "Cancel" button to the header, which a screen
 * can replace in a layout effect.
 */
export function WebView({ onLoadStart, onLoadProgress, onLoadEnd, ...props }: WebPageProps) {
  const { setOptions } = useNavigation();
  const { goBack } = useNavigate();
  // On mount, layout effects of children run before those of their parents, so a screen that
  // renders this component sets its own `headerLeft` last.
  useLayoutEffect(() => setOptions({ headerLeft: () => <CancelButton onPress={goBack} /> }), [setOptions, goBack]);

  const progress = useSharedValue(0);
  const opacity = useSharedValue(1);
  // The bar is as wide as the screen and shifted left by the part that is still to load. At a
  // progress of 0.25 and a width of 400, it moves by -300, which leaves 100 points visible.
  const bar = useAnimatedStyle(() => ({
    opacity: opacity.get(),
    transform: [{ translateX: (progress.get() - 1) * TRAVEL }],
  }));
  return (
    <View style={styles.frame}>
      <WebPage
        {...props}
        onLoadStart={() => {
          onLoadStart?.();
          // The bar slides back to 0 first and fades in afterwards. If it had faded out after the
          // previous page, its way back stays invisible.
          progress.set(withTiming(0, MOTION));
          opacity.set(withDelay(MOTION.duration, withTiming(1, MOTION)));
        }}
        onLoadProgress={(event) => {
          onLoadProgress?.(event);
          progress.set(withTiming(event.nativeEvent.progress, MOTION));
        }}
        onLoadEnd={() => {
          onLoadEnd?.();
          // The delay is longer than the 250 ms of a progress step, so the bar can reach its end
          // before it fades.
          opacity.set(withDelay(500, withTiming(0, MOTION)));
        }}
      />
      <Animated.View pointerEvents="none" style={[styles.bar, bar]} />
    </View>
  );
}

/** With a large font size, the button shows a cross, because the label "Cancel" would overlap the title. */
function CancelButton({ onPress }: { onPress(): void }) {
  const { t } = useL10n();
  const isLarge = useTextScale() > 1;
  const label = t('button-label-cancel', 'Cancel');
  return isLarge ? (
    <Icon icon="x" size={24} color={Colors.DARK_GREY} accessibilityLabel={label} onPress={onPress} />
  ) : (
    <Button type="plain" label={label} onPress={onPress} />
  );
}

const styles = StyleSheet.create({
  frame: { flex: 1, overflow: 'hidden', borderTopWidth: 1, borderTopColor: Colors.BORDER_GREY },
  bar: {
    position: 'absolute',
    top: 0,
    width: '100%',
    height: 4,
    borderTopRightRadius: 12,
    borderBottomRightRadius: 12,
    backgroundColor: Colors.PRIMARY,
  },
});
