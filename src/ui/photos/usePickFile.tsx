import { useActionSheet } from '@expo/react-native-action-sheet';
import { type ComponentType, useCallback } from 'react';
import { Keyboard, Platform } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { logFirebaseEvent } from '@/analytics';
import { useDeepEqualMemo } from '@/library';
import { choosePhoto, type PhotoOptions, type PickResult, takePhoto } from '@/platform/photoPicker';
import { Colors } from '@/ui/theme/Colors';
import { Fonts } from '@/ui/theme/fonts';

const CHOICES = { options: ['Take photo...', 'Choose from library...', 'Cancel'], cancelButtonIndex: 2 };

/** Lets the member take or choose a photo. The function never rejects, and keeps its identity while nothing changes. */
export function usePickFile(options: PhotoOptions = {}): () => Promise<PickResult> {
  const { showActionSheetWithOptions } = useActionSheet();
  const { bottom } = useSafeAreaInsets();
  const photoOptions = useDeepEqualMemo(options);

  return useCallback(async () => {
    if (Platform.OS === 'android') {
      Keyboard.dismiss();
    }
    const looks = {
      title: 'Attach file',
      textStyle: { fontFamily: Fonts.REGULAR },
      titleTextStyle: { color: Colors.BLACK, fontFamily: Fonts.BOLD },
      cancelButtonTintColor: Colors.RED,
      containerStyle: { marginBottom: bottom },
    };
    const choice = await new Promise<number | undefined>((resolve) => {
      showActionSheetWithOptions({ ...CHOICES, ...looks }, resolve);
    });
    switch (choice) {
      case 0:
        logFirebaseEvent('select_media_camera');
        return takePhoto(photoOptions);
      case 1:
        logFirebaseEvent('select_media_library');
        return choosePhoto(photoOptions);
      default:
        return { didCancel: true };
    }
  }, [showActionSheetWithOptions, bottom, photoOptions]);
}

/** The same for a screen that can't use hooks. */
export function withPickFile<Props extends { pickFile: () => Promise<PickResult> }>(
  Screen: ComponentType<Props>,
  options?: PhotoOptions,
) {
  return function WithPickFile(props: Omit<Props, 'pickFile'>) {
    const pickFile = usePickFile(options);
    return <Screen {...({ ...props, pickFile } as Props)} />;
  };
}
