import { StyleSheet } from 'react-native';
import Animated, { FadeInUp, FadeOut, LinearTransition } from 'react-native-reanimated';
import { useToasts } from '@/hooks/useToasts';
import type { ToastRecord } from '@/store/slices/toasts';
import { Settling } from '@/ui/taps/Settling';
import { SwipeableToast } from './SwipeableToast';
import { useShake } from './useShake';
import type { useToastsContainer } from './useToastsContainer';

interface AnimatedToastProps extends Pick<ReturnType<typeof useToastsContainer>, 'onLink' | 'onNavigate'> {
  toast: ToastRecord;
  onTextHeight: (height: number) => void;
}

/** One toast with its ways in and out. It shakes when it is thrown again. */
export function AnimatedToast({ toast, onTextHeight, onLink, onNavigate }: AnimatedToastProps) {
  const { id, kind, message, link, navigationAction, timestamp } = toast;
  const { closeToast } = useToasts();
  const shakeStyle = useShake(timestamp);
  return (
    <Animated.View entering={FadeInUp} exiting={FadeOut} layout={LinearTransition} style={styles.place}>
      <Settling place={id} style={[styles.shrinking, shakeStyle]}>
        <SwipeableToast
          kind={kind}
          message={message}
          link={link && { label: link.label, onLink: () => onLink(link.action) }}
          navigation={
            navigationAction && {
              label: navigationAction.label,
              onNavigate: () => onNavigate(navigationAction.routeName),
            }
          }
          onClose={() => closeToast(id)}
          onTextHeight={onTextHeight}
          style={styles.toast}
        />
      </Settling>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  place: { flexShrink: 1, marginBottom: 8 },
  shrinking: { flexShrink: 1 },
  toast: { alignSelf: 'center' },
});
