import { findFocusedRoute, type NavigationState } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { useSelector, useStore } from 'react-redux';
import { useOnScreenChange } from '@/hooks/useOnScreenChange';
import { useToasts } from '@/hooks/useToasts';
import type { RootState } from '@/store/reducers';
import { selectToastList } from '@/store/slices/toasts';
import { DRAWER_ROUTE } from '@/ui/drawers/openDrawers';

/** Age up to which a toast survives a change of screen, because screens often report a result and then navigate. */
const TOAST_NAV_GRACE_PERIOD_MS = 500;

/** True if a drawer has closed and the screen below the drawer is focused again. */
function wasDrawerClosed(before: NavigationState | undefined, now: NavigationState | undefined): boolean {
  if (!before || !now || before.index === 0 || before.routes[before.index]?.name !== DRAWER_ROUTE) {
    return false;
  }
  const below = findFocusedRoute({ ...before, index: before.index - 1 });
  return below?.key === findFocusedRoute(now)?.key;
}

/**
 * Closes all toasts when another screen is focused, unless one of them is new. Toasts stay open when a drawer closes,
 * because they may report the result of that drawer.
 */
export function useClearToastsOnNavigate(): void {
  const { clearAllToasts } = useToasts();
  const store = useStore<RootState>();
  const toasts = useSelector(selectToastList);
  const hasJustChanged = useRef(false);

  // A timer instead of a timestamp: on a slow phone, the timer is delayed together with the next screen.
  // biome-ignore lint/correctness/useExhaustiveDependencies: the timer restarts after every change of the toasts
  useEffect(() => {
    hasJustChanged.current = true;
    const timer = setTimeout(() => {
      hasJustChanged.current = false;
    }, TOAST_NAV_GRACE_PERIOD_MS);
    return () => clearTimeout(timer);
  }, [toasts]);

  useOnScreenChange((before, now) => {
    // True if the new screen has added a toast that isn't rendered yet.
    const areChanging = selectToastList(store.getState()) !== toasts;
    if (!wasDrawerClosed(before, now) && !hasJustChanged.current && !areChanging) {
      clearAllToasts();
    }
  });
}
