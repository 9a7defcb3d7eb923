import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { useReferenceTo } from '@/library';
import { useIntervalCallback } from './useIntervalCallback';
import { useResumeHandler } from './useResumeHandler';

interface KeepUpToDateOptions {
  callback(): unknown;
  /** Pauses the regular calls while true. */
  interrupt?: boolean;
  config?: {
    /** Calls `callback` immediately on mount. */
    leading?: boolean;
    interval?: number;
  };
}

/**
 * Calls `callback` regularly while the screen is focused, and immediately when the application returns to the
 * foreground or the connection is restored.
 */
export function useCallAndKeepUpToDate({
  callback,
  interrupt = false,
  config = { leading: true },
}: KeepUpToDateOptions): void {
  const navigation = useNavigation();
  const latest = useReferenceTo({ callback, interrupt });
  const isLeading = useRef(config.leading);

  useEffect(() => {
    if (isLeading.current) {
      latest.current.callback();
    }
  }, [latest]);

  const callWhenWanted = () => {
    if (navigation.isFocused() && !latest.current.interrupt) {
      latest.current.callback();
    }
  };
  useIntervalCallback(callWhenWanted, undefined, { interval: config.interval });
  useResumeHandler({ didForeground: callWhenWanted, didReconnect: callWhenWanted });
}
