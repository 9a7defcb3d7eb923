import { useEffect } from 'react';
import { BackHandler } from 'react-native';
import { useReferenceTo } from '@/library';

/** Lets Android's back button close an overlay instead of the screen below it. */
export function useBackButton(onBack: () => void): void {
  const back = useReferenceTo(onBack);
  useEffect(() => {
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => {
      back.current();
      return true;
    });
    return () => subscription.remove();
  }, [back]);
}
