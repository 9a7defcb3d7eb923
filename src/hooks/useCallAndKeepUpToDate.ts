import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { useReferenceTo } from '@/library';
import { useIntervalCallback } from './useIntervalCallback';
import { useResumeHandler } from './useResumeHandler';

interface KeepUpToDateOptions {
  callback(): unknown;
  /** Leaves calls out while it is true. */
  interrupt?: boolean;
  config?: {
    /** Calls once when the component appears. */
    leading?: boolean;
    interval?: number;
  };
}

/**
 * Keeps what a screen shows up to date: calls regularly while the screen is in front, and at once when the member comes
 * back to the application or the connection returns.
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
