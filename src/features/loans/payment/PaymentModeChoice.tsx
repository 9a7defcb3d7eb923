import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { logFirebaseEvent } from '@/analytics';
import { useListFundingMethods } from '@/hooks/funding/fundingRequests';
import { useL10n } from '@/l10n';
import { ItemSeparator } from '@/ui/buttons/ItemSeparator';
import { RadioButtons } from '@/ui/inputs/choices/RadioButtons';

export type PaymentMode = 'transfer' | 'card';

interface PaymentModeChoiceProps {
  mode: PaymentMode;
  onChange(mode: PaymentMode): void;
}

/** Choice between paying from a bank account and with a debit card. */
export function PaymentModeChoice({ mode, onChange }: PaymentModeChoiceProps) {
  const { t } = useL10n();
  const { send: fetchCards } = useListFundingMethods();
  // Prefetches the debit cards, so that they are loaded when the member selects "Debit card".
  useEffect(() => {
    fetchCards();
  }, [fetchCards]);

  const choose = (chosen: PaymentMode) => {
    // `RadioButtons` also reports the initial mode.
    if (chosen !== mode) {
      onChange(chosen);
      logFirebaseEvent('switch_payment_mode', `switched to ${chosen} payment`);
    }
  };
  return (
    <>
      <RadioButtons
        options={[
          { id: 'transfer', label: t('loan-payment-label-bank-account', 'Bank account') },
          { id: 'card', label: t('loan-payment-label-debit-card', 'Debit card') },
        ]}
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
