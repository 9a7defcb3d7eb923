/*
 * Asks the member for the source of a photo and returns the outcome as a single promise. The
 * action sheet reports the index of the pressed button to a callback, which is wrapped in a
 * promise so that the index can select the camera, the library or a cancelled result.
 * `withPickFile` passes the same function to a component as a prop.
 */
import { type ComponentType, useCallback } from 'react';
import { Keyboard, Platform } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { logFirebaseEvent } from '@/analytics';
import { useL10n } from '@/l10n';
import { useDeepEqualMemo } from '@/library';
import { choosePhoto, type PhotoOptions, type PickResult, takePhoto } from '@/platform/photoPicker';
import { useActionSheet } from '@/ui/layers/ActionSheets';
import { Colors } from '@/ui/theme/Colors';
import { Fonts } from '@/ui/theme/fonts';

/** Returns a function that lets the member take or choose a photo. Its promise never rejects. */
export function usePickFile(options: PhotoOptions = {}): () => Promise<PickResult> {
  const { showActionSheetWithOptions } = useActionSheet();
  const { t } = useL10n();
  const { bottom } = useSafeAreaInsets();
  // The default value and inline arguments are new objects on each render. Reusing the previous
  // object while the contents are equal keeps the returned callback stable.
  const photoOptions = useDeepEqualMemo(options);

  return useCallback(async () => {
    if (Platform.OS === 'android') {
      Keyboard.dismiss();
    }
    // The order of `options` is tied to the `switch` below and to `cancelButtonIndex`, so a new or
    // moved button requires changes in all three.
    const texts = {
      title: t('attach-file-title', 'Attach file'),
      options: [
        t('attach-file-button-camera', 'Take photo...'),
        t('attach-file-button-library', 'Choose from library...'),
        t('button-label-cancel', 'Cancel'),
      ],
      cancelButtonIndex: 2,
    };
    const looks = {
      textStyle: { fontFamily: Fonts.REGULAR },
      titleTextStyle: { color: Colors.BLACK, fontFamily: Fonts.BOLD },
      cancelButtonTintColor: Colors.RED,
      containerStyle: { marginBottom: bottom },
    };
    const choice = await new Promise<number | undefined>((resolve) => {
      showActionSheetWithOptions({ ...texts, ...looks }, resolve);
    });
    switch (choice) {
      case 0: {
        const taken = await takePhoto(photoOptions);
        // Whether access was denied is only known afterwards, so this event is logged after the
        // camera returns, whereas the library event is logged before the library opens.
        if (taken.errorCode !== 'permission') {
          logFirebaseEvent('select_media_camera');
        }
        return taken;
      }
      case 1:
        logFirebaseEvent('select_media_library');
        return choosePhoto(photoOptions);
      // Covers the Cancel button as well as an undefined index, so the caller gets the same result
      // for both.
      default:
        return { didCancel: true };
    }
  }, [showActionSheetWithOptions, bottom, photoOptions, t]);
}

/** Higher-order component for class components, which can't use `usePickFile`. */
export function withPickFile<Props extends { pickFile: () => Promise<PickResult> }>(
  Screen: ComponentType<Props>,
  options?: PhotoOptions,
) {
  // Each call creates a new component type, so call `withPickFile` outside of rendering.
  // Otherwise, React would remount the screen on each render.
  return function WithPickFile(props: Omit<Props, 'pickFile'>) {
    const pickFile = usePickFile(options);
    return <Screen {...({ ...props, pickFile } as Props)} />;
  };
}
