/*
 * Combines the state from `useHeader` with the texts from `useHeaderLabels` into a mail button,
 * which `Transition` shows only if there is a message center. The unread state selects both the
 * hint and the dot, so a screen reader announces what the dot shows. The dot is mounted and
 * unmounted instead of restyled, which is what triggers its entering and exiting animations.
 */
import { memo } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { FadeOut, ZoomInRotate } from 'react-native-reanimated';
import { Transition } from '@/ui/motion/Transition';
import { testProperties } from '@/ui/testProperties';
import { Colors } from '@/ui/theme/Colors';
import { HeaderButton } from './HeaderButton';
import { useHeader } from './useHeader';
import { useHeaderLabels } from './useHeaderLabels';

/** Opens the message center. A dot marks unread messages. */
export const MessageIcon = memo(function MessageIcon() {
  const { hasMessageCenter, hasUnreadThreads, goToMessages } = useHeader();
  const { messageLabel, messageHintThreads, messageHintNoThreads } = useHeaderLabels();
  return (
    <Transition visible={hasMessageCenter}>
      <HeaderButton
        icon="mail"
        label={messageLabel}
        hint={hasUnreadThreads ? messageHintThreads : messageHintNoThreads}
        onPress={goToMessages}
      >
        {hasUnreadThreads && (
          <Animated.View
            {...testProperties('feed-unread-messages')}
            entering={ZoomInRotate.springify()}
            exiting={FadeOut}
            style={styles.mark}
          />
        )}
      </HeaderButton>
    </Transition>
  );
});

/**
 * The absolute position keeps the dot from moving the icon. Its border has the button's background
 * colour, so it looks like a gap around a white circle of 12 − 2 × 1 = 10 points.
 */
const styles = StyleSheet.create({
  mark: {
    position: 'absolute',
    top: 0,
    right: 0,
    width: 12,
    height: 12,
    borderWidth: 1,
    borderRadius: 6,
    borderColor: Colors.PRIMARY_DARK_20,
    backgroundColor: Colors.WHITE,
  },
});
