import { useEffect, useRef } from 'react';
import { useReferenceTo } from '@/library';
import { getApplicationState, subscribeToApplicationState } from '@/platform/applicationState';
import { getConnectivity, subscribeToConnectivity } from '@/platform/connectivity';

interface ResumeHandlers {
  /** The application came back from the background. */
  didForeground?(): void;
  didBackground?(): void;
  didReconnect?(): void;
  didDisconnect?(): void;
}

/** Calls the latest handlers when the application or the connection goes away or comes back. */
export function useResumeHandler(handlers: ResumeHandlers = {}): void {
  const latest = useReferenceTo(handlers);
  /** Nothing until the connection has been read once: before that no change can be told. */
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
