import { type ComponentProps, useLayoutEffect, useRef, useState } from 'react';
import type { FlatListProps } from 'react-native';
import Animated, { LinearTransition } from 'react-native-reanimated';
import { createTapBlocker } from '@/platform/tapRefusal';
import { DOUBLE_TAP_MS, getUnreadContentMs, READING_MS } from './doubleTap';

/** Refuses taps at first, and each time the place changes. */
function useIgnoreEarlyTaps(place?: string | number) {
  const [refusal] = useState(createTapBlocker);
  const hasStood = useRef(false);
  // biome-ignore lint/correctness/useExhaustiveDependencies: each new place is one to arrive at
  useLayoutEffect(() => {
    if (hasStood.current) {
      // However long the bank took to answer, nobody has read yet what it means now.
      refusal.refuseTaps(READING_MS);
    } else {
      refusal.refuseTaps(Math.max(DOUBLE_TAP_MS, getUnreadContentMs()));
    }
    hasStood.current = true;
  }, [refusal, place]);
  return refusal.props;
}

interface SettlingProps extends ComponentProps<typeof Animated.View> {
  /** Changes when the buttons move, or come to mean something else. */
  place?: string | number;
}

/**
 * Stands around buttons that move, or whose tap can't be taken back. When they come, they wait until somebody can have read
 * what the latest tap has brought.
 */
export function EarlyTapGuard({ place, ...props }: SettlingProps) {
  return <Animated.View {...props} {...useIgnoreEarlyTaps(place)} />;
}

const MOVE = LinearTransition.duration(DOUBLE_TAP_MS);

type Cell = ComponentProps<NonNullable<FlatListProps<unknown>['CellRendererComponent']>>;
/** A `FlatList` gives its cells all of them. */
type SettlingRowProps = Pick<Cell, 'index' | 'children'> & Partial<Cell>;

/**
 * A row of a list. When one above it comes or goes it slides to its new place, where a finger may still arrive that was on
 * its way to another. One that stays waits for no other.
 */
export function EarlyTapGuardRow({ index, children, style, onLayout, onFocusCapture }: SettlingRowProps) {
  const settling = useIgnoreEarlyTaps(index);
  return (
    <Animated.View layout={MOVE} style={style} onLayout={onLayout} onFocusCapture={onFocusCapture} {...settling}>
      {children}
    </Animated.View>
  );
}
