/*
 * Draws an info icon that opens a black text bubble next to it. A tap on the icon makes the hook
 * measure it, and the resulting `place` decides the bubble's coordinates, its maximum width and
 * the side of its tail. The bubble goes through a portal, since these coordinates are relative to
 * the window and not to the icon's parent. The layout of its body reports the height back to the
 * hook, which can then move the bubble above the icon.
 */
import { memo, useEffect } from 'react';
import { Platform, Pressable, StyleSheet, View } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';
import Svg, { Path } from 'react-native-svg';
import { useL10n } from '@/l10n';
import { announce } from '@/platform/announce';
import { HitSlopArea } from '@/ui/buttons/HitSlopArea';
import { Icon } from '@/ui/icon/Icon';
import { Portal } from '@/ui/layers/Portal';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { type BubblePosition, ICON_SIZE, TAIL_HEIGHT, TAIL_WIDTH } from './getBubblePosition';
import { useToolTipContainer } from './useToolTipContainer';

/** Extends the bubble's touch target over the icon, so that a second tap on the icon closes the bubble. */
const REACH = 40;

/** Browsers send a click at the end of a touch. If the bubble closed at the start, this click would reopen it. */
const TOUCH = Platform.OS === 'web' ? 'onPress' : 'onPressIn';

/**
 * The path points up, with its base at y = 9. Below the body, `tailBelowBody` mirrors it, so that
 * it points down at the icon.
 */
function Tail({ isAbove, isRightAligned }: BubblePosition) {
  return (
    <Svg
      width={TAIL_WIDTH}
      height={TAIL_HEIGHT}
      style={[isAbove ? styles.tailBelowBody : styles.tailAboveBody, isRightAligned && styles.tailAtRight]}
    >
      <Path d="M5 9 L12.6 1.4 Q14.5 -0.4 16.4 1.4 L24 9 Z" fill={Colors.BLACK} />
    </Svg>
  );
}

interface TooltipProps {
  text: string;
  autocloseMs?: number;
  iconColor?: string;
}

export const Tooltip = memo(function Tooltip({ text, autocloseMs = 2000, iconColor = Colors.DARK_GREY }: TooltipProps) {
  const { isOpen, self, close, toggleOpen, onLayout, place } = useToolTipContainer(autocloseMs);
  const { t } = useL10n();
  const { isAbove, isRightAligned, position, maxWidth } = place;
  // Only the sides that face the icon are extended. For a bubble below the icon that extends to
  // the right, `top` and `left` are 40, while `bottom` and `right` stay 0.
  const hitSlop = {
    top: isAbove ? 0 : REACH,
    bottom: isAbove ? REACH : 0,
    left: isRightAligned ? 0 : REACH,
    right: isRightAligned ? REACH : 0,
  };

  // Opening the bubble doesn't move the screen reader's focus, so the text is announced. If `text`
  // changes while the bubble is open, the new text is announced too.
  useEffect(() => {
    if (isOpen) {
      announce(text);
    }
  }, [isOpen, text]);

  // `collapsable={false}` stops Android from flattening the anchor view away, which would leave
  // `self` without a native view to measure.
  return (
    <View ref={self} collapsable={false} style={styles.anchor}>
      <Icon
        icon="info"
        size={ICON_SIZE}
        color={iconColor}
        accessible
        accessibilityLabel={t('tooltip-button-open', 'More info')}
        accessibilityHint={t('tooltip-hint-open', 'Open additional information')}
        onPress={toggleOpen}
      />
      {isOpen && (
        <Portal>
          <Animated.View entering={FadeIn} exiting={FadeOut} style={[styles.bubble, position]}>
            {!isAbove && <Tail {...place} />}
            <Pressable accessibilityRole="button" hitSlop={hitSlop} {...{ [TOUCH]: close }}>
              <View style={[styles.body, { maxWidth }]} onLayout={onLayout}>
                <TextComponent p2 white>
                  {text}
                </TextComponent>
              </View>
              <HitSlopArea hitSlop={hitSlop} />
            </Pressable>
            {isAbove && <Tail {...place} />}
          </Animated.View>
        </Portal>
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  anchor: { marginLeft: 4 },
  bubble: { position: 'absolute' },
  // The body overlaps the tail by one point, so that there is no visible gap.
  tailAboveBody: { marginBottom: -1 },
  tailBelowBody: { marginTop: -1, transform: [{ scaleY: -1 }] },
  tailAtRight: { alignSelf: 'flex-end' },
  body: {
    paddingVertical: 12,
    paddingHorizontal: 16,
    borderRadius: 8,
    backgroundColor: Colors.BLACK,
    boxShadow: '0 0 2px rgba(51, 51, 51, 0.8)',
  },
});
