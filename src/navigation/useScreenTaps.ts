/*
 * Refuses taps for a short time after navigation has changed the screen. `note` records each
 * touch, and the next screen change uses that record to set the length of the refusal.
 */
import { findFocusedRoute, type NavigationState, type PartialState } from '@react-navigation/native';
import { useState } from 'react';
import { useOnScreenChange } from '@/hooks/useOnScreenChange';
import { createTapRefusal } from '@/platform/tapRefusal';
import { countDoubleTapMs, DOUBLE_TAP_MS, noteTap } from '@/ui/taps/doubleTap';

type State = NavigationState | PartialState<NavigationState>;

/**
 * Searches nested navigators too; a missing state contains nothing.
 */
function holds(state: State | undefined, key: string | undefined): boolean {
  return Boolean(state?.routes.some((route) => route.key === key || holds(route.state, key)));
}

/** Keeps double taps from the screen, drawer or page that has come to the front. */
export function useScreenTaps(onTouch: () => void) {
  // Passed as an initializer, so one refusal lasts as long as the component.
  const [refusal] = useState(createTapRefusal);
  useOnScreenChange((before, now) => {
    const [left, shown] = [before, now].map((state) => state?.routes.at(-1)?.name);
    // The bar with the tabs stays where it is.
    if (left !== 'BottomTabNavigator' || shown !== left) {
      // After going back, the focused key already occurs in the former state. A newly pushed route
      // has a new key and gets the full `DOUBLE_TAP_MS`.
      const wasSeen = holds(before, now && findFocusedRoute(now)?.key);
      const isBackBelow = shown !== 'BottomTabNavigator';
      refusal.refuseTaps(wasSeen ? countDoubleTapMs({ isBackBelow }) : DOUBLE_TAP_MS);
    }
  });
  const note = (event: Parameters<typeof noteTap>[0]) => {
    noteTap(event);
    onTouch();
  };
  return { ...refusal.props, onTouchStart: note, onPointerDown: note };
}
