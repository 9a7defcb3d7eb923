/*
 * Opens and closes its children by animating the opacity and the maximum height of a clipping box.
 * The children stay mounted while collapsed, so they keep their state and can still be measured.
 * Layout events store their height in a ref, which the effect reads as the target of the next
 * opening.
 */
import { memo, type PropsWithChildren, useEffect, useRef } from 'react';
import { type LayoutChangeEvent, Platform, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withSpring, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { CLIPPED } from '@/ui/layers/clipped';

interface CollapsibleProps extends PropsWithChildren {
  collapsed?: boolean;
  /** Called after the animation, unless `collapsed` has changed in the meantime. */
  onAnimationEnd?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** Larger than any content. Used until the content has been measured. */
const UNMEASURED_HEIGHT = 9999;

export const Collapsible = memo(function Collapsible({
  collapsed = false,
  onAnimationEnd,
  style,
  children,
}: CollapsibleProps) {
  const opacity = useSharedValue(0);
  const maxHeight = useSharedValue(0);
  const contentHeight = useRef(0);
  const isMoving = useRef(false);

  useEffect(() => {
    // Belongs to one run of the effect. A `settle` call that is still queued when the effect runs
    // again finds it false and does nothing.
    let isLatest = true;
    const settle = () => {
      if (!isLatest) {
        return;
      }
      isMoving.current = false;
      // The content may have grown during the animation.
      if (!collapsed && contentHeight.current) {
        maxHeight.set(contentHeight.current);
      }
      onAnimationEnd?.();
    };
    isMoving.current = true;
    opacity.set(withTiming(collapsed ? 0 : 1, { duration: 100 }));
    // A height of 0 counts as unmeasured, so a first opening may aim for 9999, and `settle` then
    // lowers the limit to the real height, such as 240. An interrupted spring reports `isFinished`
    // as false. `scheduleOnRN` is needed because the callback runs on the UI thread, while
    // `settle` uses refs and props.
    maxHeight.set(
      withSpring(collapsed ? 0 : contentHeight.current || UNMEASURED_HEIGHT, SPRING, (isFinished) => {
        if (isFinished) {
          scheduleOnRN(settle);
        }
      }),
    );
    return () => {
      isLatest = false;
    };
  }, [collapsed, onAnimationEnd, opacity, maxHeight]);

  // Stores the height even when collapsed or moving, but only an open box at rest takes it over at
  // once, since setting `maxHeight` would cancel the spring.
  const follow = ({ nativeEvent }: LayoutChangeEvent) => {
    contentHeight.current = nativeEvent.layout.height;
    if (!collapsed && !isMoving.current) {
      maxHeight.set(contentHeight.current);
    }
  };

  const animatedStyle = useAnimatedStyle(() => ({ opacity: opacity.get(), maxHeight: maxHeight.get() }));
  return (
    <Animated.View
      aria-hidden={collapsed}
      style={[style, styles.box, CLIPPED, collapsed && OUT_OF_REACH, animatedStyle]}
    >
      <View onLayout={follow} style={styles.content}>
        {children}
      </View>
    </Animated.View>
  );
});

/**
 * A damping ratio above 1 keeps the height from overshooting its target.
 */
const SPRING = { duration: 500, dampingRatio: 1.1 };

/** Removes collapsed content from the tab order in browsers, after it has faded out. */
const OUT_OF_REACH: object | false = Platform.OS === 'web' && {
  visibility: 'hidden',
  transitionProperty: 'visibility',
  transitionDuration: '100ms',
};

/**
 * Without shrinking, the content keeps its full height inside the smaller box, so `follow`
 * measures all of it.
 */
const styles = StyleSheet.create({ box: { overflow: 'hidden' }, content: { flexShrink: 0 } });
