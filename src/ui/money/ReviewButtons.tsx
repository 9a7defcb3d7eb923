import { StyleSheet } from 'react-native';
import { Button } from '@/ui/buttons/Button';
import { useIsLargeText } from '@/ui/inputs/textScale';
import { EarlyTapGuard } from '@/ui/taps/EarlyTapGuard';

interface ReviewButtonsProps {
  cancelLabel: string;
  onCancel(): void;
  sendLabel: string;
  onSend(): void;
  isSending: boolean;
  /** True once the payment has been sent. Disables both buttons. */
  isSent: boolean;
  /** Text that changes with the payment or its warnings. The buttons ignore taps for a moment after each change. */
  place?: string;
}

export function ReviewButtons({
  cancelLabel,
  onCancel,
  sendLabel,
  onSend,
  isSending,
  isSent,
  place,
}: ReviewButtonsProps) {
  const isLarge = useIsLargeText();
  const buttonStyle = isLarge ? styles.wholeRow : styles.halfRow;
  return (
    <EarlyTapGuard place={place} style={[styles.buttons, isLarge && styles.stacked]}>
      <Button
        type="primaryTransparent"
        label={cancelLabel}
        disabled={isSending || isSent}
        onPress={onCancel}
        style={buttonStyle}
      />
      <Button
        label={sendLabel}
        disabled={isSent}
        loading={isSending}
        centeredSpinner
        onPress={onSend}
        style={buttonStyle}
      />
    </EarlyTapGuard>
  );
}

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', gap: 12 },
  // For large font sizes.
  stacked: { flexDirection: 'column-reverse', gap: 0 },
  halfRow: { flex: 1 },
  wholeRow: { width: '100%' },
});
