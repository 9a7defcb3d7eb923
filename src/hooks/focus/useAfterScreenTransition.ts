import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { useReferenceTo } from '@/library';

/** Longer than a screen takes to slide in. */
const TRANSITION_MS = 500;

/** Calls the latest function each time the screen has come to the front and stands still. */
export function useAfterScreenTransition(onArrival: () => void, delayMs = 0): void {
  const latest = useReferenceTo(onArrival);
  useFocusEffect(
    useCallback(() => {
      const timer = setTimeout(() => latest.current(), TRANSITION_MS + delayMs);
      return () => clearTimeout(timer);
    }, [latest, delayMs]),
  );
}
