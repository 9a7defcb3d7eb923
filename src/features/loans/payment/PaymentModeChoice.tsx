import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { logFirebaseEvent } from '@/analytics';
import { useListFundingMethods } from '@/hooks/funding/fundingRequests';
import { ItemSeparator } from '@/ui/buttons/ItemSeparator';
import { RadioButtons } from '@/ui/inputs/choices/RadioButtons';

const MODES = [
  { id: 'transfer', label: 'Bank account' },
  { id: 'card', label: 'Debit card' },
] as const;

export type PaymentMode = (typeof MODES)[number]['id'];

interface PaymentModeChoiceProps {
  mode: PaymentMode;
  onChange(mode: PaymentMode): void;
}

/** Where the money for a loan comes from. */
export function PaymentModeChoice({ mode, onChange }: PaymentModeChoiceProps) {
  const { send: fetchCards } = useListFundingMethods();
  // Whoever then pays with a card finds theirs at once.
  useEffect(() => {
    fetchCards();
  }, [fetchCards]);

  const choose = (chosen: PaymentMode) => {
    // The list also reports the mode that it begins with, which nobody chose.
    if (chosen !== mode) {
      onChange(chosen);
      logFirebaseEvent('switch_payment_mode', `switched to ${chosen} payment`);
    }
  };
  return (
    <>
      <RadioButtons
        options={MODES}
        selected={mode}
        onChange={choose}
        rowStyle={styles.row}
        scrollEnabled={false}
        testID="payment-mode"
      />
      <ItemSeparator style={styles.separator} />
    </>
  );
}

const styles = StyleSheet.create({ row: { marginTop: 4 }, separator: { marginVertical: 32 } });
