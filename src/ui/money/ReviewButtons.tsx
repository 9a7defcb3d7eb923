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
  /** What was sent can't be sent again. */
  isSent: boolean;
  /** Changes with what is sent, or with what the bank warns of. */
  place?: string;
}

/** The last choice before money moves. */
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
  // Large labels don't fit beside each other.
  stacked: { flexDirection: 'column-reverse', gap: 0 },
  halfRow: { flex: 1 },
  wholeRow: { width: '100%' },
});
