import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect } from 'react';
import { BackButton } from './BackButton';

const NOTHING = <></>;

/** Offers the way back in the screen's header only while it is open. */
export function useCloseOnHeaderBack(isOpen: boolean): void {
  const { setOptions, goBack } = useNavigation();
  useLayoutEffect(() => {
    setOptions({ headerLeft: () => (isOpen ? <BackButton onPress={goBack} /> : NOTHING) });
  }, [setOptions, goBack, isOpen]);
}
