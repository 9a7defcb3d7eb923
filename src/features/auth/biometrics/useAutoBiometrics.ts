import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { useSelector } from 'react-redux';
import { useResumeHandler } from '@/hooks/useResumeHandler';
import { useSmartTimer } from '@/hooks/useSmartTimer';
import { useReferenceTo } from '@/library';
import { selectSkippedBiometrics, actions as sessionActions } from '@/store/slices/session';
import { useStoreDispatch } from '@/store/useStoreDispatch';

/** Time for the sign-in screen to render before the biometric prompt covers it. */
export const AUTO_BIOMETRICS_DELAY = 100;

interface AutoBiometrics {
  doBiometrics(): void;
  canUseBiometrics: boolean;
}

/**
 * Opens the biometric prompt whenever the member opens the sign-in screen or returns to the application, except after a
 * sign-out.
 */
export function useAutoBiometrics({ doBiometrics, canUseBiometrics }: AutoBiometrics): void {
  const dispatch = useStoreDispatch();
  const isSkipped = useSelector(selectSkippedBiometrics);
  const latest = useReferenceTo(doBiometrics);
  const { addSmartTimeout } = useSmartTimer();
  const hasAsked = useRef(false);
  // The prompt only opens while this screen is focused, because a sign-in would close the screens above.
  const isInFront = useIsFocused();

  useEffect(() => {
    if (isSkipped) {
      hasAsked.current = true;
      dispatch(sessionActions.skipBiometric(false));
    } else if (canUseBiometrics && isInFront && !hasAsked.current) {
      hasAsked.current = true;
      addSmartTimeout(() => latest.current(), AUTO_BIOMETRICS_DELAY);
    }
  });

  useResumeHandler({
    // The prompt opens again in the next render, after `useBiometrics` has checked the sensor.
    didForeground() {
      hasAsked.current = false;
    },
  });
}
