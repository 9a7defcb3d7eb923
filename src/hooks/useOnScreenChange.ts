import { NavigationContainerRefContext } from '@react-navigation/native';
import { useContext, useEffect } from 'react';
import { useReferenceTo } from '@/library';

/** Calls the latest function each time another screen of the application comes to the front. */
export function useOnScreenChange(onChange: () => void): void {
  const navigation = useContext(NavigationContainerRefContext);
  const latest = useReferenceTo(onChange);

  useEffect(() => {
    let shown = navigation?.getCurrentRoute()?.key;
    return navigation?.addListener('state', () => {
      const next = navigation.getCurrentRoute()?.key;
      if (next !== shown) {
        shown = next;
        latest.current();
      }
    });
  }, [navigation, latest]);
}
