import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { Keyboard } from 'react-native';
import { useNavigate } from '@/hooks/navigation/useNavigate';
import { HeaderIcon } from '@/ui/drawers/frame';

interface AlternativeMethod {
  label: string;
  routeName: 'AccountAddExternal' | 'AccountAddExternalInstant';
  isOffered: boolean;
}

/** Sets the title of a screen that links accounts, and adds a header button for the other way to link them. */
export function useLinkingHeader(title: string, { label, routeName, isOffered }: AlternativeMethod): void {
  const { setOptions } = useNavigation();
  const { navigate } = useNavigate();
  useEffect(() => {
    const open = () => {
      Keyboard.dismiss();
      navigate(routeName);
    };
    const headerRight = isOffered ? () => <HeaderIcon iconName="plus" label={label} onPress={open} /> : undefined;
    setOptions({ headerTitle: title, headerRight });
  }, [setOptions, navigate, title, label, routeName, isOffered]);
}
