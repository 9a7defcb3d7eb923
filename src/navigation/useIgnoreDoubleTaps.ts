import { findFocusedRoute, type NavigationState, type PartialState } from '@react-navigation/native';
import { useState } from 'react';
import { useOnScreenChange } from '@/hooks/useOnScreenChange';
import { createTapBlocker } from '@/platform/tapRefusal';
import { DOUBLE_TAP_MS, getDoubleTapTimeLeftMs, recordTap } from '@/ui/taps/doubleTap';

type State = NavigationState | PartialState<NavigationState>;

function hasRoute(state: State | undefined, key: string | undefined): boolean {
  return Boolean(state?.routes.some((route) => route.key === key || hasRoute(route.state, key)));
}

/** Ignores the second tap of a double tap when the first tap has opened another screen, drawer or page. */
export function useIgnoreDoubleTaps(onTouch: () => void) {
  const [refusal] = useState(createTapBlocker);
  useOnScreenChange((before, now) => {
    const [left, shown] = [before, now].map((state) => state?.routes.at(-1)?.name);
    // Taps aren't blocked after a change of tab, because the tab bar doesn't move.
    if (left !== 'BottomTabNavigator' || shown !== left) {
      const wasSeen = hasRoute(before, now && findFocusedRoute(now)?.key);
      const isBackBelow = shown !== 'BottomTabNavigator';
      refusal.refuseTaps(wasSeen ? getDoubleTapTimeLeftMs({ isBackBelow }) : DOUBLE_TAP_MS);
    }
  });
  const note = (event: Parameters<typeof recordTap>[0]) => {
    recordTap(event);
    onTouch();
  };
  return { ...refusal.props, onTouchStart: note, onPointerDown: note };
}
