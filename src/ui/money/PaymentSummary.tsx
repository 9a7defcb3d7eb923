/*
 * Shows the payment method, the amount and the destination, centered one below the other. The
 * amount is formatted once, because `useAmountSize` needs the same string that is displayed.
 */
import { StyleSheet } from 'react-native';
import { type Cents, formatUtils } from '@/library';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { Fonts } from '@/ui/theme/fonts';
import { ToastFreeArea } from '@/ui/toasts/ToastFreeArea';
import { useAmountSize } from './useAmountSize';

interface PaymentSummaryProps {
  /** Payment method, such as "Standard ACH payment". */
  kind: string;
  /**
   * In cents, so 12345 stands for $123.45.
   */
  amount: Cents;
  /** For example "To Household Checking - 3817". */
  destination: string;
}

export function PaymentSummary({ kind, amount, destination }: PaymentSummaryProps) {
  // `useAmountSize` is called within the JSX below. It's a hook, so that element must not become
  // conditional, or the order of hooks could change between renders.
  const shownAmount = formatUtils.currency(amount);
  return (
    <ToastFreeArea ifPossible style={styles.summary}>
      <TextComponent p2 semiBold mediumGrey centered>
        {kind}
      </TextComponent>
      <TextComponent
        numberOfLines={1}
        centered
        testID="headline-value"
        style={[styles.amount, useAmountSize(shownAmount)]}
      >
        {shownAmount}
      </TextComponent>
      <TextComponent p1 dark centered>
        {destination}
      </TextComponent>
    </ToastFreeArea>
  );
}

const styles = StyleSheet.create({
  summary: { alignItems: 'center', gap: 8 },
  amount: { fontFamily: Fonts.MATIERE.BOLD, color: Colors.NEVER_RED },
});
