import { findFocusedRoute, type NavigationState } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { useSelector, useStore } from 'react-redux';
import { useOnScreenChange } from '@/hooks/useOnScreenChange';
import { useToasts } from '@/hooks/useToasts';
import type { RootState } from '@/store/reducers';
import { selectToastList } from '@/store/slices/toasts';
import { DRAWER_ROUTE } from '@/ui/drawers/openDrawers';

/** Whoever reports an outcome often opens the next screen right after. */
const TOAST_NAV_GRACE_PERIOD_MS = 500;

/** Whether only a drawer has gone, and the screen below it is in front again. */
function wasDrawerClosed(before: NavigationState | undefined, now: NavigationState | undefined): boolean {
  if (!before || !now || before.index === 0 || before.routes[before.index]?.name !== DRAWER_ROUTE) {
    return false;
  }
  const below = findFocusedRoute({ ...before, index: before.index - 1 });
  return below?.key === findFocusedRoute(now)?.key;
}

/**
 * Closes all toasts when another screen comes to the front, unless they have only just changed. A drawer that leaves may
 * take its time, and what it has reported stays.
 */
export function useClearToastsOnNavigate(): void {
  const { clearAllToasts } = useToasts();
  const store = useStore<RootState>();
  const toasts = useSelector(selectToastList);
  const hasJustChanged = useRef(false);

  // Only a phone that has time for the timer has had time for the next screen, however slow it is.
  // biome-ignore lint/correctness/useExhaustiveDependencies: each change of the toasts counts, whatever it is
  useEffect(() => {
    hasJustChanged.current = true;
    const timer = setTimeout(() => {
      hasJustChanged.current = false;
    }, TOAST_NAV_GRACE_PERIOD_MS);
    return () => clearTimeout(timer);
  }, [toasts]);

  useOnScreenChange((before, now) => {
    // What the screen in front has said as it came isn't drawn yet.
    const areChanging = selectToastList(store.getState()) !== toasts;
    if (!wasDrawerClosed(before, now) && !hasJustChanged.current && !areChanging) {
      clearAllToasts();
    }
  });
}
