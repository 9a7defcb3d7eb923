import { useFocusEffect } from '@react-navigation/native';
import { useLayoutEffect, useRef } from 'react';
import { noteDecisions } from './doubleTap';

/**
 * For what decides with one tap about other people's money or rights, which asks `isSlowSecondTap` before it does. When it
 * comes, comes back or grows in number, no second tap may decide for a second. Every other tap counts, also there, and so does
 * that of whoever answers one after the other.
 */
export function useSlowTapGuard(count = 1): void {
  useFocusEffect(noteDecisions);
  const countBefore = useRef(0);
  useLayoutEffect(() => {
    if (count > countBefore.current) {
      noteDecisions();
    }
    countBefore.current = count;
  }, [count]);
}
