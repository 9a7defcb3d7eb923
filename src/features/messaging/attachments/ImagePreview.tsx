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
  /** Takes the place of an image that can't be shown. */
  fallback?: ReactNode;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** A small picture that opens in the whole window. */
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

/** Measures the image, which also loads it. Members photograph cards and checks for their institution. */
function useImageSource(address: string) {
  const [aspectRatio, setAspectRatio] = useState<number>();
  const [failedAddress, setFailedAddress] = useState<string>();
  const fail = () => setFailedAddress(address);
  const uri = useUncachedImage(address, fail);
  useEffect(() => {
    if (!uri) {
      return;
    }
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
  // What stands beside a wide picture keeps its room.
  shrinking: { flexShrink: 1 },
  image: { maxWidth: '100%', borderRadius: 8 },
  loader: { padding: 16, alignSelf: 'flex-start' },
});
