/*
 * Draws one side of the check and decides what a tap on it does. Without a photo the tap opens the
 * camera, and with one it opens a drawer to retake, enlarge or delete it. The photo itself belongs
 * to the parent: it comes in as `image`, and changes go out through `onCapture`. Only the enlarged
 * view is state of the tile.
 */
import { type Ref, useImperativeHandle, useState } from 'react';
import { Image, StyleSheet, TouchableOpacity, View } from 'react-native';
import { logFirebaseEvent } from '@/analytics';
import { RDC_IMAGE_OPTIONS_DELAY } from '@/constants';
import { useSmartTimer } from '@/hooks/useSmartTimer';
import { useL10n } from '@/l10n';
import { useReferenceTo } from '@/library';
import type { CheckSide } from '@/platform/checkCapture.types';
import { useLinkDrawer } from '@/ui/drawers';
import { Icon } from '@/ui/icon/Icon';
import { EnlargedPhoto } from '@/ui/photos/EnlargedPhoto';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { useSideLabels } from '../useSideLabels';
import { useMiSnap } from './useMiSnap';

/**
 * Lets a parent open the camera without a tap. This way bypasses `onPress`, so no
 * `capture_rdc_img_` event is logged.
 */
export interface CapturePreviewHandle {
  startCapture(): void;
}

interface CapturePreviewProps {
  side: CheckSide;
  /** Photo as a Base64 string, empty if there is none. */
  image: string;
  /** Shows the photo without actions. */
  disabled?: boolean;
  /** Receives an empty string when the photo is deleted. */
  onCapture?(image: string): void;
  ref?: Ref<CapturePreviewHandle>;
}

/**
 * Runs for a disabled tile too, since hooks can't be called conditionally. The default `onCapture`
 * lets such a tile leave the prop out.
 */
function useCapturePreviewContainer({ side, image, onCapture = () => {}, ref }: CapturePreviewProps) {
  const { t } = useL10n();
  const photograph = useMiSnap();
  const latestOnCapture = useReferenceTo(onCapture);
  const { addSmartTimeout } = useSmartTimer();
  const [enlarged, setEnlarged] = useState(false);
  // The callback is looked up when the photo arrives, not when the camera opens, because the
  // parent may have rendered again in between.
  const startCapture = () => photograph({ side, onCapture: (photo) => latestOnCapture.current(photo) });
  // Without a dependency list the handle is renewed after each render, so it doesn't keep an
  // outdated `side`.
  useImperativeHandle(ref, () => ({ startCapture }));

  const retake = () => {
    // The event is logged at once, while the camera waits for the delay.
    addSmartTimeout(startCapture, RDC_IMAGE_OPTIONS_DELAY);
    logFirebaseEvent('tap_rdc_retake_img');
  };
  const enlarge = () => {
    addSmartTimeout(() => setEnlarged(true), RDC_IMAGE_OPTIONS_DELAY);
    logFirebaseEvent('tap_rdc_enlarge_img');
  };
  const remove = () => {
    // Needs no delay, as nothing opens. The empty string brings back the camera icon, and the next
    // tap takes a new photo.
    onCapture('');
    logFirebaseEvent('tap_rdc_del_img');
  };
  const options = useLinkDrawer({
    title: t('rdc-title-photo-options', 'More options'),
    links: [
      { label: t('rdc-button-retake-photo', 'Retake photo'), onPress: retake },
      { label: t('rdc-button-enlarge-photo', 'View larger'), onPress: enlarge },
      { label: t('rdc-button-delete-photo', 'Delete photo'), onPress: remove },
    ],
  });
  const onPress = () => {
    if (image) {
      options.open();
      logFirebaseEvent('open_rdc_img_opts');
    } else {
      startCapture();
      logFirebaseEvent(`capture_rdc_img_${side}`);
    }
  };
  return { onPress, enlarged, closeEnlargedView: () => setEnlarged(false) };
}

/** One side of the check: a button that opens the camera or, after that, the photo. */
export function CapturePreview(props: CapturePreviewProps) {
  const { t } = useL10n();
  const { side, image, disabled = false } = props;
  const { onPress, enlarged, closeEnlargedView } = useCapturePreviewContainer(props);
  // An image of `abc` gives `data:image/png;base64,abc`. Without a photo only the prefix is left,
  // and the tile then shows the icon instead.
  const uri = `data:image/png;base64,${image}`;
  const { name, photoLabel } = useSideLabels(side);
  const buttonLabel = image
    ? t(`rdc-button-edit-${side}`, `Edit scan of ${side} of check`)
    : t(`rdc-button-scan-${side}`, `Scan ${side} of check`);
  const label = disabled ? photoLabel : buttonLabel;
  return (
    <>
      <TouchableOpacity
        accessibilityRole={disabled ? 'image' : 'button'}
        accessibilityLabel={label}
        accessibilityHint={disabled ? undefined : label}
        disabled={disabled}
        onPress={onPress}
        style={styles.tile}
      >
        {image ? (
          <Image accessibilityIgnoresInvertColors source={{ uri }} style={styles.photo} />
        ) : (
          <View style={styles.empty}>
            <Icon icon="camera" size={24} color={Colors.NEVER_RED} />
            <TextComponent p1 semiBold style={styles.side}>
              {name}
            </TextComponent>
          </View>
        )}
      </TouchableOpacity>
      {enlarged && <EnlargedPhoto uri={uri} label={photoLabel} onClose={closeEnlargedView} />}
    </>
  );
}

/**
 * Two tiles in a row share the width equally, and the ratio sets the height: a tile 190 wide is
 * 100 high. The hidden overflow clips the photo to the rounded corners.
 */
const styles = StyleSheet.create({
  tile: { flex: 1, aspectRatio: 1.9, borderRadius: 8, overflow: 'hidden', backgroundColor: Colors.PRIMARY_10 },
  photo: { width: '100%', height: '100%' },
  empty: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 4 },
  side: { color: Colors.NEVER_RED },
});
