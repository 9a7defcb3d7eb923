/*
 * Shows an attached image as a small thumbnail that opens enlarged when tapped. A hook first
 * obtains a local address for the image and then measures it; dots are shown until both are known,
 * because the thumbnail's width is calculated from the aspect ratio. A failure while loading,
 * measuring or rendering is recorded for the current address.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { Image, type StyleProp, StyleSheet, useWindowDimensions, View, type ViewStyle } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';
import { logFirebaseEvent } from '@/analytics';
import { useL10n } from '@/l10n';
import { useUncachedImage } from '@/platform/useUncachedImage';
import { VTouchableOpacity } from '@/ui/buttons/VTouchableOpacity';
import { BouncingDots } from '@/ui/motion/BouncingDots';
import { EnlargedPhoto } from '@/ui/photos/EnlargedPhoto';
import { Colors } from '@/ui/theme/Colors';
import type { AttachedFile } from './attachedFile';

const MAX_HEIGHT = 170;

interface ImagePreviewProps {
  file: AttachedFile;
  /** Rendered if the image can't be loaded. */
  fallback?: ReactNode;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** A thumbnail that opens the image in full screen. */
export function ImagePreview({ file, fallback, style, children }: ImagePreviewProps) {
  const { t } = useL10n();
  const label = t('message-label-image', 'Attached image');
  const { width } = useWindowDimensions();
  const { uri, aspectRatio, hasFailed, fail } = useImageSource(file.uri);
  const [isEnlarged, setIsEnlarged] = useState(false);
  const enlarge = () => {
    setIsEnlarged(true);
    logFirebaseEvent('tap_image_preview');
  };
  // With `isAwaited`, a failure says only that the URL was stale. The fallback is then held back,
  // and the dots below stay until a new URL arrives.
  if (hasFailed && !file.isAwaited) {
    return fallback;
  }
  if (hasFailed || !uri || aspectRatio === undefined) {
    return (
      <View
        accessibilityRole="progressbar"
        aria-label={t('message-label-loading-image', 'Loading')}
        style={styles.loader}
      >
        <BouncingDots color={Colors.PRIMARY} />
      </View>
    );
  }
  // In a window 400 wide, an 800 by 480 image gets 170 * 1.67 = 283, below the cap of 300. A ratio
  // of 3 would give 510, so it is cut to 300, and the image is 100 high.
  const imageStyle = { width: Math.min(MAX_HEIGHT * aspectRatio, 0.75 * width), aspectRatio };
  return (
    <View style={[styles.row, style]}>
      <Animated.View entering={FadeIn} exiting={FadeOut} style={styles.shrinking}>
        <VTouchableOpacity
          accessibilityLabel={label}
          accessibilityHint={t('message-hint-image', 'Shows it larger')}
          onPress={enlarge}
        >
          <Image accessibilityIgnoresInvertColors source={{ uri }} onError={fail} style={[styles.image, imageStyle]} />
        </VTouchableOpacity>
      </Animated.View>
      {children}
      {isEnlarged && <EnlargedPhoto uri={uri} label={label} onClose={() => setIsEnlarged(false)} />}
    </View>
  );
}

/** Loads and measures the image. It isn't cached on the phone, because it may show a card or a check. */
function useImageSource(address: string) {
  const [aspectRatio, setAspectRatio] = useState<number>();
  // Holds the address that failed instead of a flag, so a newly signed address counts as not
  // failed without a reset.
  const [failedAddress, setFailedAddress] = useState<string>();
  const fail = () => setFailedAddress(address);
  const uri = useUncachedImage(address, fail);
  useEffect(() => {
    if (!uri) {
      return;
    }
    // Measuring can end after the address has changed or the component is gone. The cleanup clears
    // this flag, so a late result can't overwrite newer state.
    let isLatest = true;
    Image.getSize(
      uri,
      (width, height) => isLatest && setAspectRatio(width / height),
      () => isLatest && setFailedAddress(address),
    );
    return () => {
      isLatest = false;
    };
  }, [uri, address]);
  return { uri, aspectRatio, hasFailed: failedAddress === address, fail };
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, flexShrink: 1 },
  // Lets a wide image shrink, so that the elements beside it keep their width.
  shrinking: { flexShrink: 1 },
  image: { maxWidth: '100%', borderRadius: 8 },
  loader: { padding: 16, alignSelf: 'flex-start' },
});
