import { StyleSheet } from 'react-native';
import { Button } from '@/ui/buttons/Button';
import { SteadyButtons } from '@/ui/buttons/SteadyButtons';
import { useIsLargeText } from '@/ui/inputs/textScale';

interface ReviewButtonsProps {
  /** What somebody else may change while it is reviewed. Nobody can have read it in the moment in which it changes. */
  ids?: readonly string[];
  cancelLabel: string;
  onCancel(): void;
  sendLabel: string;
  onSend(): void;
  isSending: boolean;
  /** What was sent can't be sent again. */
  isSent: boolean;
}

/** The last choice before money moves. The second tap of whoever came here by a double tap makes none. */
export function ReviewButtons({
  ids,
  cancelLabel,
  onCancel,
  sendLabel,
  onSend,
  isSending,
  isSent,
}: ReviewButtonsProps) {
  const isLarge = useIsLargeText();
  const buttonStyle = isLarge ? styles.wholeRow : styles.halfRow;
  return (
    <SteadyButtons ids={ids} style={[styles.buttons, isLarge && styles.stacked]}>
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
    </SteadyButtons>
  );
}

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', gap: 12 },
  // Large labels don't fit beside each other.
  stacked: { flexDirection: 'column-reverse', gap: 0 },
  halfRow: { flex: 1 },
  wholeRow: { width: '100%' },
});
