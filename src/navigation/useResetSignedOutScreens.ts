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
 * Counts the visits to the screens before the sign-in. One is over when nobody has done anything there for as long as a
 * member may be idle. With the next one they begin anew, so that nothing that was typed waits for somebody else.
 */
export function useResetSignedOutScreens() {
  const dispatch = useStoreDispatch();
  const isSignedIn = useIsSignedIn();
  const [visit, setVisit] = useState(0);
  /** Nothing while there is no visit that could end. */
  const latestActivity = useRef<ClockReading>(undefined);
  // Each sign-in is the end of a visit, and nobody is there yet when the session has run out.
  // biome-ignore lint/correctness/useExhaustiveDependencies: it runs when that changes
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
    // A phone that wakes up may run this before it tells that the member is back.
    if (getApplicationState() === 'background') {
      return;
    }
    // The sign-in screen mustn't ask for the face of somebody who only walks by.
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
