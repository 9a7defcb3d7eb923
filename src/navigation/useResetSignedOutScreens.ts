import { useEffect, useRef, useState } from 'react';
import { useIsSignedIn } from '@/hooks/session/AuthProvider';
import { SESSION_TIMEOUT_SECONDS } from '@/hooks/session/inactivity';
import { useDebounce } from '@/hooks/useDebounce';
import { useResumeHandler } from '@/hooks/useResumeHandler';
import { type ClockReading, getClockReading } from '@/library';
import { getApplicationState } from '@/platform/applicationState';
import { isRecentActivity, actions as sessionActions } from '@/store/slices/session';
import { useStoreDispatch } from '@/store/useStoreDispatch';

/**
 * Resets the signed-out screens after a period of inactivity, so that the next person can't see what was typed.
 * Each reset increments `visit`.
 */
export function useResetSignedOutScreens() {
  const dispatch = useStoreDispatch();
  const isSignedIn = useIsSignedIn();
  const [visit, setVisit] = useState(0);
  /** Undefined if there has been no activity since the last reset. */
  const latestActivity = useRef<ClockReading>(undefined);
  // After signing in or out, the timeout only starts again with the next activity.
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs when the member signs in or out
  useEffect(() => {
    latestActivity.current = undefined;
  }, [isSignedIn]);

  const end = () => {
    if (!isSignedIn && latestActivity.current) {
      latestActivity.current = undefined;
      dispatch(sessionActions.giveUpSignIn());
      setVisit((count) => count + 1);
    }
  };
  const endIfOver = () => {
    if (latestActivity.current && !isRecentActivity(latestActivity.current)) {
      end();
    }
  };
  const endInTime = useDebounce(() => {
    // When the phone wakes up, this timer can fire before `didForeground`, whose handler then resets the screens.
    if (getApplicationState() === 'background') {
      return;
    }
    // The sign-in screen must not show a biometric prompt when the member may have left.
    if (latestActivity.current) {
      dispatch(sessionActions.skipBiometric());
    }
    end();
  }, SESSION_TIMEOUT_SECONDS * 1000);
  useResumeHandler({ didForeground: endIfOver });

  return {
    visit,
    noteActivity() {
      endIfOver();
      latestActivity.current = isSignedIn ? undefined : getClockReading();
      endInTime();
    },
  };
}
