/*
 * Shows a tappable message with an icon while `visible` is true, and passes each tap on to the
 * caller's `reload`.
 */
import { StyleSheet, TouchableOpacity } from 'react-native';
import { Icon } from '@/ui/icon/Icon';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { ToastFreeArea } from '@/ui/toasts/ToastFreeArea';

interface ErrorBannerProps {
  visible: boolean;
  message: string;
  /**
   * Called without arguments, so an implementation doesn't receive the press event.
   */
  reload: () => void;
}

/** Error message for a list that couldn't be loaded completely. Tapping the message retries the request. */
export function ErrorBanner({ visible, message, reload }: ErrorBannerProps) {
  // Null removes `ToastFreeArea` together with the message, so a hidden banner leaves no wrapper
  // in the layout.
  return visible ? (
    <ToastFreeArea>
      <TouchableOpacity accessibilityRole="button" activeOpacity={0.85} onPress={() => reload()} style={styles.banner}>
        <Icon aria-hidden icon="alert-circle" size={20} color={Colors.MEDIUM_GREY} />
        <TextComponent p2 semiBold mediumGrey style={styles.message}>
          {message}
        </TextComponent>
      </TouchableOpacity>
    </ToastFreeArea>
  ) : null;
}

/**
 * `flexShrink` on the message lets a long text wrap beside the icon instead of running past the
 * border.
 */
const styles = StyleSheet.create({
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 12,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: Colors.BORDER_GREY,
    backgroundColor: Colors.LIGHT_GRAY,
  },
  message: { flexShrink: 1 },
});
