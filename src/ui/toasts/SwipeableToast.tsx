import { type ComponentProps, useRef, useState } from 'react';
import { type HostInstance, useWindowDimensions, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated from 'react-native-reanimated';
import { useL10n } from '@/l10n';
import { Toast, type ToastKind } from '@/ui/design-system/Toast';
import { useTranslatedSentence } from '@/ui/text/useTranslatedSentence';
import { useAnnounceToastOnMount } from './useAnnounceToastOnMount';
import { useSwipeToClose } from './useSwipeToClose';

interface SwipeableToastProps
  extends Pick<ComponentProps<typeof Toast>, 'kind' | 'message' | 'link' | 'navigation' | 'style'> {
  onClose: () => void;
}

/** Of the window's height. The screen below stays in sight, however long the text and however large its letters. */
const LARGEST_SHARE = 0.3;

/** A notice that can be swiped away, and that screen readers notice. */
export function SwipeableToast({ kind, message: given, onClose, ...toast }: SwipeableToastProps) {
  const { t } = useL10n();
  const message = useTranslatedSentence()(given);
  const titles: Record<ToastKind, string> = {
    error: t('toast-title-error', 'Error Notification'),
    success: t('toast-title-success', 'Success Notification'),
    info: t('toast-title-info', 'Informational Notification'),
  };
  const [isPressed, setIsPressed] = useState(false);
  const maxTextHeight = useWindowDimensions().height * LARGEST_SHARE;
  const [textHeight, setTextHeight] = useState(0);
  // A finger that scrolls the toast, or lies on a button of it, must not drag it along.
  const { gesture, style } = useSwipeToClose(onClose, !isPressed && textHeight <= maxTextHeight);
  const view = useRef<HostInstance>(null);
  useAnnounceToastOnMount(view, message);
  return (
    <GestureDetector gesture={gesture}>
      <Animated.View style={style}>
        <View
          ref={view}
          accessibilityRole="alert"
          accessibilityLabel={`${titles[kind]}\n`}
          accessibilityHint={t('toast-hint', "You've received a notification!")}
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
            maxTextHeight={maxTextHeight}
            onTextHeight={setTextHeight}
            onTouchStart={() => setIsPressed(true)}
            onTouchStop={() => setIsPressed(false)}
          />
        </View>
      </Animated.View>
    </GestureDetector>
  );
}
