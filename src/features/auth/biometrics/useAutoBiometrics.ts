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
  // A sign-in closes the screens above this one, so the prompt doesn't open while another screen is focused.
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
    // `useBiometrics` now checks the sensor again. The next render then opens the prompt.
    didForeground() {
      hasAsked.current = false;
    },
  });
}
