import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { useSelector } from 'react-redux';
import { useResumeHandler } from '@/hooks/useResumeHandler';
import { useSmartTimer } from '@/hooks/useSmartTimer';
import { useReferenceTo } from '@/library';
import { selectSkippedBiometrics, actions as sessionActions } from '@/store/slices/session';
import { useStoreDispatch } from '@/store/useStoreDispatch';

/** By then the screen stands, and the system's prompt comes above it. */
export const AUTO_BIOMETRICS_DELAY = 100;

interface AutoBiometrics {
  doBiometrics(): void;
  canUseBiometrics: boolean;
}

/** Asks for a face or a finger by itself, once each time the member comes to the sign-in screen; not after they left. */
export function useAutoBiometrics({ doBiometrics, canUseBiometrics }: AutoBiometrics): void {
  const dispatch = useStoreDispatch();
  const isSkipped = useSelector(selectSkippedBiometrics);
  const latest = useReferenceTo(doBiometrics);
  const { addSmartTimeout } = useSmartTimer();
  const hasAsked = useRef(false);
  // Whoever comes back from a call to another page would lose it: the sign-in ends all that stands above it.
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
    // The sensor is looked at anew from here on, and the next drawing asks.
    didForeground() {
      hasAsked.current = false;
    },
  });
}
