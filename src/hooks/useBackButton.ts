import { useEffect } from 'react';
import { BackHandler } from 'react-native';
import { useReferenceTo } from '@/library';

/** For what lies above the screens: the phone's own way back, which Android has, closes it and leaves them alone. */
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
