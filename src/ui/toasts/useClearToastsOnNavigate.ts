import { useEffect, useRef } from 'react';
import { useSelector } from 'react-redux';
import { useOnScreenChange } from '@/hooks/useOnScreenChange';
import { useToasts } from '@/hooks/useToasts';
import { selectToastList } from '@/store/slices/toasts';

/** Whoever reports an outcome often opens the next screen right after. */
const TOAST_NAV_GRACE_PERIOD_MS = 500;

/** Closes all toasts when another screen comes to the front, unless they have only just changed. */
export function useClearToastsOnNavigate(): void {
  const { clearAllToasts } = useToasts();
  const toasts = useSelector(selectToastList);
  const changedAt = useRef(0);

  // biome-ignore lint/correctness/useExhaustiveDependencies: each change of the toasts counts, whatever it is
  useEffect(() => {
    changedAt.current = Date.now();
  }, [toasts]);

  useOnScreenChange(() => {
    if (Date.now() - changedAt.current >= TOAST_NAV_GRACE_PERIOD_MS) {
      clearAllToasts();
    }
  });
}
