import { type ComponentProps, useLayoutEffect, useRef, useState } from 'react';
import type { FlatListProps } from 'react-native';
import Animated, { LinearTransition } from 'react-native-reanimated';
import { createTapRefusal } from '@/platform/tapRefusal';
import { countUnreadMs, DOUBLE_TAP_MS, READING_MS } from './doubleTap';

interface SettlingProps extends ComponentProps<typeof Animated.View> {
  /** Changes when the buttons move, or come to mean something else. */
  place?: string | number;
}

/**
 * Stands around buttons that move, or whose tap can't be taken back. New ones wait from the tap that has brought them. Those that
 * come to mean something else wait from then on: however long the bank took to answer, nobody has read it yet.
 */
export function Settling({ place, ...props }: SettlingProps) {
  const [refusal] = useState(createTapRefusal);
  const hasStood = useRef(false);
  // biome-ignore lint/correctness/useExhaustiveDependencies: each new place is one to arrive at
  useLayoutEffect(() => {
    refusal.refuseTaps(hasStood.current ? READING_MS : Math.max(DOUBLE_TAP_MS, countUnreadMs()));
    hasStood.current = true;
  }, [refusal, place]);
  return <Animated.View {...props} {...refusal.props} />;
}

const MOVE = LinearTransition.duration(DOUBLE_TAP_MS);

type Cell = ComponentProps<NonNullable<FlatListProps<unknown>['CellRendererComponent']>>;
/** A `FlatList` gives its cells all of them. */
type SettlingRowProps = Pick<Cell, 'index' | 'children'> & Partial<Cell>;

/**
 * A row of a list. When one above it comes or goes it slides to its new place, where a finger may still arrive that was on
 * its way to another. One that stays waits for no other.
 */
export function SettlingRow({ index, children, style, onLayout, onFocusCapture }: SettlingRowProps) {
  return (
    <Settling place={index} layout={MOVE} style={style} onLayout={onLayout} onFocusCapture={onFocusCapture}>
      {children}
    </Settling>
  );
}
