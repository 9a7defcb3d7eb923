/*
 * Shows a photo in a modal portal, inside a scroll view that provides the zoom. The component has
 * no open state of its own: the close icon, the accessibility escape gesture and the back button
 * hook all receive `onClose`, and the parent has to stop rendering the component in response.
 */
import { Image, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useBackButton } from '@/hooks/useBackButton';
import { useL10n } from '@/l10n';
import { Icon } from '@/ui/icon/Icon';
import { Portal } from '@/ui/layers/Portal';
import { Colors } from '@/ui/theme/Colors';

interface EnlargedPhotoProps {
  uri: string;
  /** Describes the photo for screen readers. */
  label: string;
  onClose(): void;
}

/** Photo that fills the window and can be zoomed. */
export function EnlargedPhoto({ uri, label, onClose }: EnlargedPhotoProps) {
  const { t } = useL10n();
  // The scroll content gets the exact window size, because the photo's `flex: 1` needs a parent
  // with a definite height. The photo is then fitted into that area without cropping, and the size
  // follows when the window rotates.
  const { width, height } = useWindowDimensions();
  // Moves the close icon below the status bar or notch, since the black area covers them too. An
  // inset of 47 puts the icon at 63.
  const { top } = useSafeAreaInsets();
  useBackButton(onClose);
  return (
    <Portal isModal>
      <View accessibilityViewIsModal onAccessibilityEscape={onClose} style={styles.window}>
        <ScrollView maximumZoomScale={4} centerContent contentContainerStyle={{ width, height }}>
          <Image
            accessible
            accessibilityRole="image"
            accessibilityLabel={label}
            accessibilityIgnoresInvertColors
            resizeMode="contain"
            source={{ uri }}
            style={styles.photo}
          />
        </ScrollView>
        <View style={[styles.header, { top: top + 16 }]}>
          <Icon
            icon="x"
            size={28}
            color={Colors.WHITE}
            accessibilityLabel={t('button-label-close', 'Close')}
            accessibilityHint={t('enlarged-photo-hint-close', 'Close enlarged image')}
            onPress={onClose}
          />
        </View>
      </View>
    </Portal>
  );
}

const styles = StyleSheet.create({
  window: { ...StyleSheet.absoluteFill, backgroundColor: Colors.VOID },
  photo: { flex: 1 },
  header: { position: 'absolute', right: 20 },
});
