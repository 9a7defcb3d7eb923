/*
 * Puts a back button in the screen's header while `isOpen` is true, before the screen is painted.
 */
import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect } from 'react';
import { BackButton } from './BackButton';

/**
 * An empty element still replaces the navigator's own back button, which an undefined `headerLeft`
 * would bring back.
 */
const NOTHING = <></>;

export function useShowHeaderBackButton(isOpen: boolean): void {
  const { setOptions, goBack } = useNavigation();
  useLayoutEffect(() => {
    setOptions({ headerLeft: () => (isOpen ? <BackButton onPress={goBack} /> : NOTHING) });
  }, [setOptions, goBack, isOpen]);
}
