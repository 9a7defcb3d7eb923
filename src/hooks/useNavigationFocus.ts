/*
 * Turns the focus and blur events of a navigation screen into handler calls, by comparing
 * `isFocused()` with the last known value at each event. The handlers are read through a
 * reference, so inline functions don't cause a new subscription.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { useReferenceTo } from '@/library';

interface FocusHandlers {
  onFocus?(): void;
  onBlur?(): void;
}

/** Calls the latest handlers when the screen loses or regains the focus, but not when it opens. */
export function useNavigationFocus(handlers: FocusHandlers): void {
  const navigation = useNavigation();
  const latest = useReferenceTo(handlers);

  useEffect(() => {
    // If the screen is already focused here, a focus event that follows finds no change and calls
    // nothing.
    let wasFocused = navigation.isFocused();
    const report = () => {
      const isFocused = navigation.isFocused();
      if (isFocused === wasFocused) {
        return;
      }
      wasFocused = isFocused;
      if (isFocused) {
        latest.current.onFocus?.();
      } else {
        latest.current.onBlur?.();
      }
    };
    const removeFocus = navigation.addListener('focus', report);
    const removeBlur = navigation.addListener('blur', report);
    return () => {
      removeFocus();
      removeBlur();
    };
  }, [navigation, latest]);
}

export function useOnNavigateAway(onLeave: () => void): void {
  useNavigationFocus({ onBlur: onLeave });
}
