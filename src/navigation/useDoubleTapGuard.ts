import { useRef } from 'react';
import type { HostInstance } from 'react-native';
import { useOnScreenChange } from '@/hooks/useOnScreenChange';
import { shieldFromClicks } from '@/platform/clickShield';

/** Nobody has seen by then what stands under their finger now. */
const DEAF_MS = 300;

/**
 * Keeps the second tap of a double tap, or of whoever has lost patience, from the screen, drawer or page that the first one
 * has brought to the front: it would press what happens to stand in the same place.
 */
export function useDoubleTapGuard() {
  const ref = useRef<HostInstance>(null);
  const deafUntil = useRef(0);
  useOnScreenChange((before, now) => {
    const [left, shown] = [before, now].map((state) => state?.routes.at(-1)?.name);
    // The bar with the tabs stays where it is.
    if (left !== 'BottomTabNavigator' || shown !== left) {
      deafUntil.current = performance.now() + DEAF_MS;
      shieldFromClicks(ref.current, DEAF_MS);
    }
  });
  return { ref, onStartShouldSetResponderCapture: () => performance.now() < deafUntil.current };
}
