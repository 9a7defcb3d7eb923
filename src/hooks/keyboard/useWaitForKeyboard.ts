import { useCallback, useRef } from 'react';
import { KeyboardController } from 'react-native-keyboard-controller';
import { useReferenceTo } from '@/library';

/**
 * Returns a function that closes the keyboard and then calls `run`, so that the next screen has no empty space for the
 * keyboard.
 */
export function useWaitForKeyboard(run: () => void): () => void {
  const latest = useReferenceTo(run);
  const isWaiting = useRef(false);
  return useCallback(() => {
    if (isWaiting.current) {
      return;
    }
    if (!KeyboardController.isVisible()) {
      latest.current();
      return;
    }
    isWaiting.current = true;
    KeyboardController.dismiss().then(() => {
      isWaiting.current = false;
      latest.current();
    });
  }, [latest]);
}
