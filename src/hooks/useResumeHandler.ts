import { useEffect, useRef } from 'react';
import { useReferenceTo } from '@/library';
import { getApplicationState, subscribeToApplicationState } from '@/platform/applicationState';
import { getConnectivity, subscribeToConnectivity } from '@/platform/connectivity';

interface ResumeHandlers {
  /** Not called after the "inactive" state, for example when the notification centre closes. */
  didForeground?(): void;
  didBackground?(): void;
  didReconnect?(): void;
  didDisconnect?(): void;
}

/**
 * Calls the latest handlers when the application changes between foreground and background, or goes online or offline.
 */
export function useResumeHandler(handlers: ResumeHandlers = {}): void {
  const latest = useReferenceTo(handlers);
  /** Undefined until the connection status has been read. Changes can only be detected after that. */
  const isConnected = useRef<boolean>(undefined);

  useEffect(() => {
    let previous = getApplicationState();
    return subscribeToApplicationState((state) => {
      if (previous === 'background' && state === 'active') {
        latest.current.didForeground?.();
      } else if (['active', 'inactive'].includes(previous) && state === 'background') {
        latest.current.didBackground?.();
      }
      previous = state;
    });
  }, [latest]);

  useEffect(() => {
    getConnectivity().then((isConnectedNow) => {
      isConnected.current ??= isConnectedNow;
    });
    return subscribeToConnectivity((isConnectedNow) => {
      const wasConnected = isConnected.current;
      if (wasConnected === undefined || wasConnected === isConnectedNow) {
        return;
      }
      isConnected.current = isConnectedNow;
      if (isConnectedNow) {
        latest.current.didReconnect?.();
      } else {
        latest.current.didDisconnect?.();
      }
    });
  }, [latest]);
}
