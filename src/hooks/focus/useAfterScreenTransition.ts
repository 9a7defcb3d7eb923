import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { useReferenceTo } from '@/library';

/** Longer than the animation of a screen transition. */
const TRANSITION_MS = 500;

/** Calls the latest `onArrival` each time the screen is focused and the transition has ended. */
export function useAfterScreenTransition(onArrival: () => void, delayMs = 0): void {
  const latest = useReferenceTo(onArrival);
  useFocusEffect(
    useCallback(() => {
      const timer = setTimeout(() => latest.current(), TRANSITION_MS + delayMs);
      return () => clearTimeout(timer);
    }, [latest, delayMs]),
  );
}
