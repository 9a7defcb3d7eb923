/*
 * Renders a scroll view inside a frame that can shift vertically, with a backdrop behind it.
 * Viewport height, content height and scroll offset flow from the scroll view's events into
 * `useScrollViewContainer`. The container answers in two ways: it scrolls through the ref, and it
 * moves the frame through a shared value. Inputs among the children reach the same container
 * through the context.
 */
import { memo } from 'react';
import { Keyboard, ScrollView, type ScrollViewProps, StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { useDefaultBottomPadding } from '@/hooks/useDefaultBottomPadding';
import { KeyboardAvoidanceContext } from './KeyboardAvoidance';
import { type KeyboardAvoidanceConfig, useScrollViewContainer } from './useScrollViewContainer';

interface KeyboardAvoidingScrollViewProps extends ScrollViewProps {
  config?: KeyboardAvoidanceConfig;
  /** Closes the keyboard when the member taps outside the view. */
  onTouchDismiss?: boolean;
}

/**
 * One shared object, so that leaving out `config` doesn't create a new one on each render.
 */
const NO_CONFIG: KeyboardAvoidanceConfig = {};

/** A scroll view for forms, which keeps the focused input visible above the keyboard. */
export const KeyboardAvoidingScrollView = memo(function KeyboardAvoidingScrollView({
  config = NO_CONFIG,
  onTouchDismiss = false,
  onLayout,
  onContentSizeChange,
  onScroll,
  keyboardShouldPersistTaps = 'handled',
  bounces = false,
  contentContainerStyle,
  children,
  ...props
}: KeyboardAvoidingScrollViewProps) {
  const container = useScrollViewContainer(config);
  const bottomPadding = useDefaultBottomPadding();
  const { avoidance, keyboardOffset } = container;
  // Reads the shared value inside the animated style, so a slide moves the frame without rendering
  // the form again. An offset of -250 lifts the frame by 250, and 0 puts it back.
  const slide = useAnimatedStyle(() => ({ transform: [{ translateY: keyboardOffset.get() }] }));
  return (
    <>
      <View
        style={[StyleSheet.absoluteFill, { backgroundColor: config.scrimColor ?? 'transparent' }]}
        onTouchEnd={onTouchDismiss ? Keyboard.dismiss : undefined}
      />
      <Animated.View style={[styles.frame, slide]}>
        <ScrollView
          {...props}
          ref={avoidance.scrollViewRef}
          keyboardShouldPersistTaps={keyboardShouldPersistTaps}
          bounces={bounces}
          overScrollMode="never"
          scrollEventThrottle={16}
          contentContainerStyle={[contentContainerStyle, !config.disableDefaultBottomPadding && bottomPadding]}
          onScrollBeginDrag={container.onScrollBeginDrag}
          onScrollEndDrag={container.onScrollEndDrag}
          onLayout={(event) => {
            // This handler and the two below are taken out of `props`, so that the caller's and
            // the container's both run. Without the container's call the viewport height would
            // stay at its initial -1.
            onLayout?.(event);
            container.onLayout(event);
          }}
          onContentSizeChange={(width, height) => {
            onContentSizeChange?.(width, height);
            container.onContentSizeChange(width, height);
          }}
          onScroll={(event) => {
            onScroll?.(event);
            container.onScroll(event);
          }}
        >
          <KeyboardAvoidanceContext value={avoidance}>{children}</KeyboardAvoidanceContext>
        </ScrollView>
      </Animated.View>
    </>
  );
});

const styles = StyleSheet.create({ frame: { flex: 1 } });
