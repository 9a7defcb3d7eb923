/*
 * Shows a toast that can be swiped away, with its message translated and its role, label and hint
 * set for screen readers. The translated message is used both for display and for the
 * announcement, so the two agree. A touch on one of the toast's buttons suspends swiping until it
 * ends. Swiping and the toast's own close control share the same `onClose`, so the parent handles
 * both alike.
 */
import { type ComponentProps, useRef, useState } from 'react';
import { type HostInstance, StyleSheet, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated from 'react-native-reanimated';
import { useL10n } from '@/l10n';
import { Toast, type ToastKind } from '@/ui/design-system/Toast';
import { useTranslatedSentence } from '@/ui/text/useTranslatedSentence';
import { useAnnounceToastOnMount } from './useAnnounceToastOnMount';
import { useSwipeToClose } from './useSwipeToClose';

/**
 * The picked types follow those of `Toast`. `link`, `navigation` and `style` aren't needed here
 * and are passed on in the rest props.
 */
interface SwipeableToastProps
  extends Pick<ComponentProps<typeof Toast>, 'kind' | 'message' | 'link' | 'navigation' | 'style'> {
  onClose: () => void;
  onTextHeight: (height: number) => void;
}

export function SwipeableToast({ kind, message: given, onClose, onTextHeight, ...toast }: SwipeableToastProps) {
  const { t } = useL10n();
  // The hook returns a function, which is called at once. A message without a translation comes
  // back unchanged, so the code below uses this value and not `given`.
  const message = useTranslatedSentence()(given);
  // Typed as a full record, so a new `ToastKind` doesn't compile until it has a title. The title
  // serves as the label for screen readers and isn't passed to `Toast`.
  const titles: Record<ToastKind, string> = {
    error: t('toast-title-error', 'Error Notification'),
    success: t('toast-title-success', 'Success Notification'),
    info: t('toast-title-info', 'Informational Notification'),
  };
  // Kept as state and not in a ref, because `useSwipeToClose` receives the new value only when the
  // component renders again.
  const [isPressed, setIsPressed] = useState(false);
  // Swiping is disabled while a button of the toast is pressed.
  const { gesture, style } = useSwipeToClose(onClose, !isPressed);
  // Attached to the inner view, which carries the alert role, label and hint, and not to the
  // animated view that moves with the swipe.
  const view = useRef<HostInstance>(null);
  useAnnounceToastOnMount(view, message);
  return (
    // Lets browsers scroll a long message vertically.
    <GestureDetector gesture={gesture} touchAction="pan-y">
      <Animated.View style={[styles.shrinking, style]}>
        <View
          ref={view}
          accessibilityRole="alert"
          accessibilityLabel={`${titles[kind]}\n`}
          accessibilityHint={t('toast-hint', "You've received a notification!")}
          style={styles.shrinking}
        >
          <Toast
            {...toast}
            kind={kind}
            message={message}
            accessibility={{
              message: {
                accessibilityRole: 'none',
                accessibilityHint: t('toast-hint-message', 'More information about the notification'),
              },
            }}
            onClose={onClose}
            isFloating
            onTextHeight={onTextHeight}
            onTouchStart={() => setIsPressed(true)}
            onTouchStop={() => setIsPressed(false)}
          />
        </View>
      </Animated.View>
    </GestureDetector>
  );
}

/**
 * Both views around `Toast` need this. A height limit set further out, as in `AnimatedToast`,
 * reaches the toast only if every view in between can shrink.
 */
const styles = StyleSheet.create({ shrinking: { flexShrink: 1 } });
