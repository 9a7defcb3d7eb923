import { Pressable, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { useSelector } from 'react-redux';
import { useToasts } from '@/hooks/useToasts';
import { selectToasts, type ToastRecord } from '@/store/slices/toasts';
import { Icon } from '@/ui/icon/Icon';
import { TextComponent } from '@/ui/text/TextComponent';

const LOOKS = {
  success: { icon: 'check', color: '#027A48', backgroundColor: '#ECFDF3' },
  error: { icon: 'alert-circle', color: '#b42318', backgroundColor: '#fef3f2' },
  info: { icon: 'info', color: '#B54708', backgroundColor: '#FFFAEB' },
} as const;

function Toast({ id, kind, message }: ToastRecord) {
  const { closeToast } = useToasts();
  const { icon, color, backgroundColor } = LOOKS[kind];
  return (
    <View role="alert" style={[styles.toast, { backgroundColor, borderColor: color }]}>
      <Icon icon={icon} color={color} size={20} />
      <TextComponent p1 black style={styles.message}>
        {message}
      </TextComponent>
      {kind !== 'success' && (
        <Pressable role="button" aria-label="Close" hitSlop={12} onPress={() => closeToast(id)}>
          <Icon icon="x" size={20} />
        </Pressable>
      )}
    </View>
  );
}

/** Draws the toasts above all screens, the oldest at the top. Touches beside them reach the screen below. */
export function ToastsContainer() {
  const toasts = useSelector(selectToasts);
  return (
    <SafeAreaView style={styles.overlay}>
      {Object.values(toasts).map((toast) => (
        <Toast key={toast.id} {...toast} />
      ))}
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  overlay: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    left: 0,
    padding: 16,
    gap: 8,
    alignItems: 'center',
    pointerEvents: 'box-none',
  },
  toast: {
    flexDirection: 'row',
    gap: 12,
    width: '100%',
    maxWidth: 480,
    padding: 14,
    borderWidth: 1,
    borderRadius: 8,
  },
  message: { flex: 1 },
});
