import { useEffect, useRef } from 'react';
import { useReferenceTo } from '@/library';
import { type DrawerController, DrawerEventNames } from '@/ui/drawers';

/** Goes on when a drawer has done its work and has left. One that was merely closed changes nothing. */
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
