/*
 * Lets the member choose one of the allocation methods and enter the figure that goes with it. The
 * choice and both figures live in the shared manual direct deposit form, not in this component:
 * the radio buttons are bound to `allocationMethod`, the percentage to `valuePercent` and the
 * amount to `valueCents`. The component has no submit step of its own. The screen that renders it
 * submits the same form, so whatever is entered here is part of the values sent for the document.
 */
import { StyleSheet, View } from 'react-native';
import { useL10n } from '@/l10n';
import { directDeposit } from '@/library';
import { ItemSeparator } from '@/ui/buttons/ItemSeparator';
import { formAdapters } from '@/ui/forms';
import { RadioButtons, type RadioOption } from '@/ui/inputs/choices/RadioButtons';
import { FloatingAmountInput } from '@/ui/inputs/FloatingAmountInput';
import { KATextInput } from '@/ui/keyboard';
import { Colors } from '@/ui/theme/Colors';

/** Choice of how much of each paycheck is deposited: all of it, a percentage or an amount. */
export function AllocationField() {
  const { t } = useL10n();
  const { form } = directDeposit.useDirectDepositManualForm();
  // The ids are the values stored in `allocationMethod`, and the type argument makes an id that
  // the enrollment doesn't know a compile error. The amount is kept in cents: typing "5" into the
  // amount field is sent as `value_cents: 5`, not 500.
  const options: RadioOption<directDeposit.DirectDepositEnrollment['allocationMethod']>[] = [
    { id: 'whole', label: t('direct-deposit-manual-form-allocation-option-entire', 'Entire paycheck') },
    {
      id: 'percentage',
      label: t('direct-deposit-manual-form-allocation-option-percentage', 'Percentage (%)'),
      children: (
        <KATextInput
          label={t('direct-deposit-manual-form-allocation-option-percentage-label', 'Percentage allocation')}
          {...formAdapters.input(form, 'valuePercent')}
          keyboardType="number-pad"
          returnKeyType="done"
          customContainerStyle={styles.value}
          testID="percentage-input"
        />
      ),
    },
    {
      id: 'cents',
      label: t('direct-deposit-manual-form-allocation-option-value', 'Value ($)'),
      children: (
        <FloatingAmountInput
          label={t('direct-deposit-manual-form-allocation-option-value-label', 'Amount allocation')}
          {...formAdapters.amountInput(form, 'valueCents')}
          customContainerStyle={styles.value}
          testID="value-input"
        />
      ),
    },
  ];
  return (
    <View style={styles.box}>
      <RadioButtons
        options={options}
        {...formAdapters.radio(form, 'allocationMethod')}
        scrollEnabled={false}
        Separator={<ItemSeparator />}
        separatorStyle={null}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  value: { marginTop: 8 },
  box: { padding: 20, borderRadius: 8, backgroundColor: Colors.SUBDUED.PRIMARY_5 },
});
