import { type ComponentProps, useLayoutEffect, useRef, useState } from 'react';
import type { FlatListProps } from 'react-native';
import Animated, { LinearTransition } from 'react-native-reanimated';
import { createTapBlocker } from '@/platform/tapRefusal';
import { DOUBLE_TAP_MS, getUnreadContentMs, READING_MS } from './doubleTap';

/** Blocks taps for a moment after mounting, and whenever `place` changes. */
function useIgnoreEarlyTaps(place?: string | number) {
  const [refusal] = useState(createTapBlocker);
  const hasStood = useRef(false);
  // biome-ignore lint/correctness/useExhaustiveDependencies: taps are blocked whenever `place` changes
  useLayoutEffect(() => {
    if (hasStood.current) {
      // The member needs time to read what the buttons do now, even if the latest tap was long ago.
      refusal.refuseTaps(READING_MS);
    } else {
      refusal.refuseTaps(Math.max(DOUBLE_TAP_MS, getUnreadContentMs()));
    }
    hasStood.current = true;
  }, [refusal, place]);
  return refusal.props;
}

interface SettlingProps extends ComponentProps<typeof Animated.View> {
  /** Any value that changes when the buttons move or get another action. Each change blocks taps for a moment. */
  place?: string | number;
}

/**
 * Container for buttons that move, or whose action can't be undone. Blocks taps until the member has had time to read
 * the new content.
 */
export function EarlyTapGuard({ place, ...props }: SettlingProps) {
  return <Animated.View {...props} {...useIgnoreEarlyTaps(place)} />;
}

const MOVE = LinearTransition.duration(DOUBLE_TAP_MS);

type Cell = ComponentProps<NonNullable<FlatListProps<unknown>['CellRendererComponent']>>;
/** Props that a `FlatList` passes to its cells. In other lists, `index` and `children` are enough. */
type SettlingRowProps = Pick<Cell, 'index' | 'children'> & Partial<Cell>;

/**
 * List row that slides to its new position when a row above it is added or removed. During the animation, it ignores
 * taps, which may be meant for another row.
 */
export function EarlyTapGuardRow({ index, children, style, onLayout, onFocusCapture }: SettlingRowProps) {
  const settling = useIgnoreEarlyTaps(index);
  return (
    <Animated.View layout={MOVE} style={style} onLayout={onLayout} onFocusCapture={onFocusCapture} {...settling}>
      {children}
    </Animated.View>
  );
}
