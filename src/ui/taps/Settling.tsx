import { type ComponentProps, useLayoutEffect, useState } from 'react';
import type { FlatListProps } from 'react-native';
import Animated, { LinearTransition } from 'react-native-reanimated';
import { createTapRefusal } from '@/platform/tapRefusal';
import { DOUBLE_TAP_MS } from './doubleTap';

interface SettlingProps extends ComponentProps<typeof Animated.View> {
  /** Changes when the buttons move, or come to mean something else. */
  place: string | number;
}

/** Stands around buttons that come, move or change while a finger may be on its way to what stood there before. */
export function Settling({ place, ...props }: SettlingProps) {
  const [refusal] = useState(createTapRefusal);
  // biome-ignore lint/correctness/useExhaustiveDependencies: each new place is one to arrive at
  useLayoutEffect(() => refusal.refuseTaps(DOUBLE_TAP_MS), [refusal, place]);
  return <Animated.View {...props} {...refusal.props} />;
}

const MOVE = LinearTransition.duration(DOUBLE_TAP_MS);

type Cell = ComponentProps<NonNullable<FlatListProps<unknown>['CellRendererComponent']>>;
/** A `FlatList` gives its cells all of them. */
type SettlingRowProps = Pick<Cell, 'index' | 'children'> & Partial<Cell>;

/** A row of a list. When one above it comes or goes it slides to its new place. One that stays waits for no other. */
export function SettlingRow({ index, children, style, onLayout, onFocusCapture }: SettlingRowProps) {
  return (
    <Settling place={index} layout={MOVE} style={style} onLayout={onLayout} onFocusCapture={onFocusCapture}>
      {children}
    </Settling>
  );
}
