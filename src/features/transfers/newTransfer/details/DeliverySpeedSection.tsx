/*
 * Shows two radio cards that write a boolean into the form's `instant` field, followed by the
 * error of that field and a button that opens the drawer with the fees. Which card is marked comes
 * from `useIsInstantTransfer` and not directly from the field, so the cards show the speed that
 * the rest of the details step uses too.
 */
import { StyleSheet, View } from 'react-native';
import { formatUtils, modules } from '@/library';
import { Button } from '@/ui/buttons/Button';
import { ItemSeparator } from '@/ui/buttons/ItemSeparator';
import { formAdapters } from '@/ui/forms';
import { FormError } from '@/ui/inputs/FormError';
import { useTransferFundsTranslations } from '../useTransferFundsTranslations';
import { DeliverySpeedSelect } from './DeliverySpeedSelect';
import { useInstantTransferFeesDrawer } from './useInstantTransferFeesDrawer';

/** Options for an instant or a standard transfer, with their fees. */
export function DeliverySpeedSection() {
  const texts = useTransferFundsTranslations();
  const form = modules.transfers.TransferForm.useForm();
  // The error can be the limits message that `useTransferDetailsContainer` sets on this same
  // field, which is why it appears below the cards.
  const { onChange: choose, error } = formAdapters.radio(form, 'instant');
  const isInstant = modules.transfers.useIsInstantTransfer();
  // A fee of exactly 0 is shown as the text for no fee. Other amounts are formatted with decimals.
  const fee = modules.transfers.useCalculateInstantTransferFee();
  const feesDrawer = useInstantTransferFeesDrawer();
  return (
    <>
      <View accessibilityRole="radiogroup" accessibilityLabel={texts.headerDeliverySpeed} style={styles.cards}>
        <DeliverySpeedSelect
          label={texts.labelInstantSpeed}
          tag={texts.labelNew}
          description={fee === 0 ? texts.labelNoFee : texts.feeOf(formatUtils.currency(fee, { hasDecimal: true }))}
          isSelected={isInstant}
          onSelect={() => choose(true)}
        />
        <DeliverySpeedSelect
          label={texts.labelAchSpeed}
          description={texts.labelNoFee}
          isSelected={!isInstant}
          onSelect={() => choose(false)}
        />
      </View>
      <FormError error={error} field={texts.headerDeliverySpeed} expanded />
      <Button type="plain" label={texts.labelViewPricingAndFees} onPress={feesDrawer.open} style={styles.link} />
      <ItemSeparator />
    </>
  );
}

const styles = StyleSheet.create({ cards: { gap: 12 }, link: { alignSelf: 'flex-start', marginVertical: 16 } });
