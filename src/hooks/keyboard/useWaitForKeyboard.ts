import { useCallback, useRef } from 'react';
import { KeyboardController } from 'react-native-keyboard-controller';
import { useReferenceTo } from '@/library';

/** Makes a handler that closes the keyboard first, so that the next screen isn't drawn around it. */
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
