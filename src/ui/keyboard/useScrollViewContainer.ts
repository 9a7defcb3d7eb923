import { useMemo, useRef } from 'react';
import {
  type HostInstance,
  type LayoutChangeEvent,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  Platform,
  type ScrollViewInstance,
} from 'react-native';
import { Easing, useSharedValue, withTiming } from 'react-native-reanimated';
import { useOnScrollProps } from '@/hooks/scrolling/ScrollContext';
import { useReferenceTo } from '@/library';
import { notifyLayoutChange } from '@/ui/layers/landmarks';
import { getScrollTarget } from './getScrollTarget';

export interface KeyboardAvoidanceConfig {
  /** Returns the target position for the top of a focused input, relative to the top of the visible area. */
  marginTop?: (viewportHeight: number) => number;
  /** Slides the whole view down if the focused input is near the top and can't be scrolled down far enough. */
  pullDown?: boolean;
  /** Colour of the backdrop, which is visible where the view has slid away. */
  scrimColor?: string;
  /** True if the view shrinks when the keyboard opens. The view then scrolls to the input, but never slides. */
  endsAtKeyboard?: boolean;
  /** Removes the default space below the content. */
  disableDefaultBottomPadding?: boolean;
}

export const DEFAULT_MARGIN = (viewportHeight: number) => viewportHeight * 0.25;

const SLIDE = { duration: 250, easing: Easing.bezier(0.12, 0.7, 0.55, 0.98) };

/** Android and browsers scroll to the focused input themselves. */
const doesSystemAvoidKeyboard = () => Platform.OS !== 'ios';

/** Scrolls a view to its focused input. Uses only refs and shared values, so scrolling causes no re-renders. */
export function useScrollViewContainer({
  marginTop = DEFAULT_MARGIN,
  pullDown = false,
  endsAtKeyboard = false,
}: KeyboardAvoidanceConfig) {
  const { ghostScroll, onScrollBeginDrag, onScrollEndDrag } = useOnScrollProps();
  const keyboardOffset = useSharedValue(0);
  const scrollViewRef = useRef<ScrollViewInstance>(null);
  const content = useRef({ offset: 0, viewportHeight: -1, contentHeight: -1 });
  const inputTops = useRef(new Map<string, number>());

  const focusedTop = useRef<number>(undefined);

  const latest = useReferenceTo({ marginTop, pullDown, endsAtKeyboard });

  const { avoidance, showFocusedInput } = useMemo(() => {
    const slideTo = (offset: number) => keyboardOffset.set(withTiming(offset, SLIDE));
    const showFocusedInput = () => {
      if (focusedTop.current === undefined) {
        return;
      }
      const wantedTop = latest.current.marginTop(content.current.viewportHeight);
      const input = { top: focusedTop.current, wantedTop };
      const movement = getScrollTarget(input, content.current, latest.current.pullDown);
      scrollViewRef.current?.scrollTo({ y: movement.scrollTo, animated: true });
      if (movement.slideTo !== undefined && !latest.current.endsAtKeyboard) {
        slideTo(movement.slideTo);
      }
    };
    const avoidance = {
      scrollViewRef,
      onTextInputLayout: (identifier: string, top: number) => {
        inputTops.current.set(identifier, top);
      },
      showWhole: (element: HostInstance) => {
        const scrolled = scrollViewRef.current?.getInnerViewRef();
        if (!scrolled) {
          return;
        }
        element.measureLayout(scrolled, (_left, top, _width, height) => {
          const { offset, viewportHeight } = content.current;
          const y = Math.min(top, Math.max(offset, top + height - viewportHeight));
          if (y !== offset) {
            scrollViewRef.current?.scrollTo({ y, animated: true });
          }
        });
      },
      onTextInputFocus: (identifier: string) => {
        if (doesSystemAvoidKeyboard()) {
          return;
        }
        ghostScroll();
        const top = inputTops.current.get(identifier);
        if (top === undefined) {
          console.warn(
            `yInput is undefined for TextInput: ${identifier}. This likely means an unrecoverable error occurred while measuring the TextInput.`,
          );
          return;
        }
        focusedTop.current = top;
        showFocusedInput();
      },
      onTextInputBlur: () => {
        focusedTop.current = undefined;
        if (!doesSystemAvoidKeyboard()) {
          ghostScroll();
          slideTo(0);
        }
      },
    };
    return { avoidance, showFocusedInput };
  }, [ghostScroll, keyboardOffset, latest]);

  return {
    avoidance,
    keyboardOffset,
    onScrollBeginDrag,
    onScrollEndDrag,
    onLayout: ({ nativeEvent }: LayoutChangeEvent) => {
      content.current.viewportHeight = nativeEvent.layout.height;
      if (endsAtKeyboard) {
        // The keyboard may have opened. The view is then smaller, and its content can scroll further than before.
        showFocusedInput();
      }
    },
    onContentSizeChange: (_width: number, height: number) => {
      content.current.contentHeight = height;
    },
    onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
      content.current.offset = nativeEvent.contentOffset.y;
      notifyLayoutChange();
    },
  };
}
