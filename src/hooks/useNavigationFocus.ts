import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { useReferenceTo } from '@/library';

interface FocusHandlers {
  onFocus?(): void;
  onBlur?(): void;
}

/** Calls the latest handlers when the screen comes to the front again or leaves it, not when it first appears. */
export function useNavigationFocus(handlers: FocusHandlers): void {
  const isFocused = useIsFocused();
  const wasFocused = useRef(isFocused);
  const latest = useReferenceTo(handlers);

  useEffect(() => {
    if (isFocused === wasFocused.current) {
      return;
    }
    wasFocused.current = isFocused;
    if (isFocused) {
      latest.current.onFocus?.();
    } else {
      latest.current.onBlur?.();
    }
  }, [isFocused, latest]);
}

/** Calls the latest function when another screen takes the place of this one. */
export function useOnNavigateAway(onLeave: () => void): void {
  useNavigationFocus({ onBlur: onLeave });
}
