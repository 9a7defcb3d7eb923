import { type ComponentProps, useLayoutEffect, useRef, useState } from 'react';
import type { FlatListProps } from 'react-native';
import Animated, { LinearTransition } from 'react-native-reanimated';
import { createTapRefusal } from '@/platform/tapRefusal';
import { DOUBLE_TAP_MS } from './doubleTap';

interface SettlingProps extends ComponentProps<typeof Animated.View> {
  /** Changes when the buttons move, or come to mean something else. */
  place: string | number;
  /** How long they are on their way to another place. */
  travelMs?: number;
}

/** Stands around buttons that come, move or change while a finger may be on its way to what stood there before. */
export function Settling({ place, travelMs = 0, ...props }: SettlingProps) {
  const [refusal] = useState(createTapRefusal);
  const hasStood = useRef(false);
  // biome-ignore lint/correctness/useExhaustiveDependencies: each new place is one to arrive at
  useLayoutEffect(() => {
    refusal.refuseTaps(DOUBLE_TAP_MS + (hasStood.current ? travelMs : 0));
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
    <Settling
      place={index}
      travelMs={DOUBLE_TAP_MS}
      layout={MOVE}
      style={style}
      onLayout={onLayout}
      onFocusCapture={onFocusCapture}
    >
      {children}
    </Settling>
  );
}
