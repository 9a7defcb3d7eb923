import { findFocusedRoute, type NavigationState, type PartialState } from '@react-navigation/native';
import { useState } from 'react';
import { useOnScreenChange } from '@/hooks/useOnScreenChange';
import { createTapBlocker } from '@/platform/tapRefusal';
import { DOUBLE_TAP_MS, getDoubleTapTimeLeftMs, recordTap } from '@/ui/taps/doubleTap';

type State = NavigationState | PartialState<NavigationState>;

function hasRoute(state: State | undefined, key: string | undefined): boolean {
  return Boolean(state?.routes.some((route) => route.key === key || hasRoute(route.state, key)));
}

/** Keeps double taps from the screen, drawer or page that has come to the front. */
export function useIgnoreDoubleTaps(onTouch: () => void) {
  const [refusal] = useState(createTapBlocker);
  useOnScreenChange((before, now) => {
    const [left, shown] = [before, now].map((state) => state?.routes.at(-1)?.name);
    // The bar with the tabs stays where it is.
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
