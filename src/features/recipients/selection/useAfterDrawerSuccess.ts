import { useEffect, useRef } from 'react';
import { useReferenceTo } from '@/library';
import { type DrawerController, DrawerEventNames } from '@/ui/drawers';

/** Calls `goOn` once a drawer has closed after "onSuccess". If the drawer closes without success, nothing happens. */
export function useAfterDrawerSuccess(drawer: DrawerController, goOn: () => void): void {
  const latest = useReferenceTo(goOn);
  const hasSucceeded = useRef(false);
  useEffect(() => {
    drawer.on(DrawerEventNames.onSuccess, () => {
      hasSucceeded.current = true;
    });
    drawer.on('close', () => {
      if (hasSucceeded.current) {
        hasSucceeded.current = false;
        latest.current();
      }
    });
  }, [drawer, latest]);
}
