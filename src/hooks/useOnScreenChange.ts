/*
 * Listens to the state events of the navigation container, and reports only those after which the
 * focused route has another key. Without a container in the context, nothing is subscribed.
 */
import { NavigationContainerRefContext, type NavigationState } from '@react-navigation/native';
import { useContext, useEffect } from 'react';
import { useReferenceTo } from '@/library';

type ScreenChangeListener = (before: NavigationState | undefined, now: NavigationState | undefined) => void;

/** Calls the latest `onChange` each time another screen of the application is focused. */
export function useOnScreenChange(onChange: ScreenChangeListener): void {
  const navigation = useContext(NavigationContainerRefContext);
  const latest = useReferenceTo(onChange);

  useEffect(() => {
    let shown = navigation?.getCurrentRoute()?.key;
    let before = navigation?.getRootState();
    return navigation?.addListener('state', () => {
      const next = navigation.getCurrentRoute()?.key;
      const now = navigation.getRootState();
      if (next !== shown) {
        latest.current(before, now);
      }
      // Both are updated even if the screen stays the same, so that `before` is the state just
      // before the change.
      shown = next;
      before = now;
    });
  }, [navigation, latest]);
}
