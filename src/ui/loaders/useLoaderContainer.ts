import { useEffect } from 'react';
import { Easing, ReduceMotion, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { useSmartTimer } from '@/hooks/useSmartTimer';
import { useReferenceTo } from '@/library';
import { triggerHaptic } from '@/platform/haptics';

/**
 * Frames of the animation. The loading part repeats until the request ends, and the completion part draws the
 * checkmark.
 */
export const KEY_FRAMES = { loadingStart: 15, loadingEnd: 30, completionStart: 45, completionEnd: 93 };

const DURATION_LOADING = 1000;
const DURATION_COMPLETION = 1500;
const DELAY_HAPTICS = 200;

export interface LoaderProps {
  /** Request status: "loading", "success", or any other value for a failure. */
  status: string;
  onSuccessAnimationCompleted(): void;
  onErrorAnimationCompleted(): void;
}

/** Ignores the reduced motion setting, which would skip the animation that screens wait for. */
function timing(duration: number) {
  return { duration, easing: Easing.linear, reduceMotion: ReduceMotion.Never };
}

/** Returns the progress of the animation, from 0 to 1. Calls a completion handler after the request has ended. */
export function useLoaderContainer(props: LoaderProps) {
  const animationProgress = useSharedValue(KEY_FRAMES.loadingStart / KEY_FRAMES.completionEnd);
  const latest = useReferenceTo(props);
  const { addSmartTimeout } = useSmartTimer();

  useEffect(() => {
    const play = (from: number, to: number, duration: number, onEnd: (isFinished: boolean) => void) => {
      animationProgress.set(from / KEY_FRAMES.completionEnd);
      animationProgress.set(
        withTiming(to / KEY_FRAMES.completionEnd, timing(duration), (isFinished) => {
          scheduleOnRN(onEnd, Boolean(isFinished));
        }),
      );
    };

    const complete = () => {
      addSmartTimeout(() => triggerHaptic('notificationSuccess'), DELAY_HAPTICS);
      play(KEY_FRAMES.completionStart, KEY_FRAMES.completionEnd, DURATION_COMPLETION, () =>
        latest.current.onSuccessAnimationCompleted(),
      );
    };

    const load = () => {
      play(KEY_FRAMES.loadingStart, KEY_FRAMES.loadingEnd, DURATION_LOADING, (isFinished) => {
        if (!isFinished) {
          return;
        }
        if (latest.current.status === 'loading') {
          load();
        } else if (latest.current.status === 'success') {
          complete();
        } else {
          latest.current.onErrorAnimationCompleted();
        }
      });
    };

    load();
  }, [animationProgress, addSmartTimeout, latest]);

  return { animationProgress };
}
