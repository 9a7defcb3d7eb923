/*
 * Draws a payment as a pressable row of two lines: name and amount, then date and, if given, a
 * coloured status. It reads no payment data from the store, so the caller decides what is shown
 * and what a press does.
 */
import { StyleSheet, View } from 'react-native';
import { type Cents, formatUtils } from '@/library';
import { VTouchableOpacity } from '@/ui/buttons/VTouchableOpacity';
import { tokens } from '@/ui/design-system';
import { useIsLargeText } from '@/ui/inputs/textScale';
import { TextComponent } from '@/ui/text/TextComponent';

interface PaymentRowProps {
  recipientName?: string;
  amount?: Cents;
  createdAt?: string;
  /**
   * Without it, the second line holds the date alone.
   */
  status?: string;
  /**
   * Affects only the colour of the status. If it is left out, the status gets the error colour.
   */
  isApproved?: boolean;
  onPress: () => void;
}

export function PaymentRow({ recipientName, amount, createdAt, status, isApproved, onPress }: PaymentRowProps) {
  // Both lines share this style. At a normal font size the second entry is false, which React
  // Native ignores.
  const lineStyle = [styles.line, useIsLargeText() && styles.wrapped];
  const { successDark, errorDark } = tokens.color.system;
  return (
    <VTouchableOpacity onPress={onPress} style={styles.row}>
      <View style={lineStyle}>
        <TextComponent p1 black style={styles.name}>
          {recipientName}
        </TextComponent>
        <TextComponent p1 black>
          {formatUtils.currency(amount)}
        </TextComponent>
      </View>
      <View style={lineStyle}>
        <TextComponent p3 mediumGrey>
          {formatUtils.longMonthDayYear(createdAt)}
        </TextComponent>
        {status && (
          <TextComponent p3 semiBold style={{ color: isApproved ? successDark : errorDark }}>
            {status}
          </TextComponent>
        )}
      </View>
    </VTouchableOpacity>
  );
}

/**
 * `flexShrink` on the name lets a long one break into several lines instead of pushing the amount
 * out of the row.
 */
const styles = StyleSheet.create({
  row: { justifyContent: 'center', gap: 2, minHeight: 44 },
  line: { flexDirection: 'row', justifyContent: 'space-between', columnGap: 12 },
  // At a large font size, the name and the amount don't fit side by side.
  wrapped: { flexWrap: 'wrap' },
  name: { flexShrink: 1 },
});
