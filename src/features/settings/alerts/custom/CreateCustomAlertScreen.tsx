/*
 * Shows the form for a new custom alert, with its delivery method, account, limits and keywords.
 * `useCreateAlert` supplies the form, the action that saves it and the loading state, and the
 * screen keeps no state of its own. Adapters connect each input to one field of the form by its
 * name.
 */
import { StyleSheet, View } from 'react-native';
import { useL10n } from '@/l10n';
import { Button } from '@/ui/buttons/Button';
import { formAdapters } from '@/ui/forms/formAdapters';
import { FormScreen } from '@/ui/screens/FormScreen';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { DeliveryChannels } from '../channels/DeliveryChannels';
import { AccountSelector } from '../fields/AccountSelector';
import { AlertTextInput } from '../fields/AlertTextInput';
import { OptionalAmountInput } from '../fields/OptionalAmountInput';
import { useCreateAlert } from './useCreateAlert';

/**
 * Adds the route to the shared list of screens by declaration merging, so that navigation to it is
 * type-checked. `undefined` means that it takes no parameters.
 */
declare module '@/hooks/navigation/routes' {
  interface ScreenParameters {
    CreateCustomAlert: undefined;
  }
}

export function CreateCustomAlertScreen() {
  const { t } = useL10n();
  // The loading state goes to the button in the footer, which shows that a request is running.
  const { form, onCreateAlert, createLoading } = useCreateAlert();
  // The selection is taken out of the adapter's result because the form may hold null for the
  // accounts, while the selector is given an array. The remaining properties are spread after
  // `selectedAccounts` and must not contain it, or they would undo the fallback to an empty list.
  const { selectedAccounts, ...accounts } = formAdapters.accountSelector(form, 'accounts');
  return (
    <FormScreen
      title={t('screen-title-custom-alerts', 'Custom alerts')}
      backgroundColor={Colors.NEUTRAL_GREY}
      footer={
        <Button
          label={t('custom-alerts-button-create', 'Create alert')}
          accessibilityLabel={t('custom-alerts-a11y-label-create', 'Create an alert')}
          loading={createLoading}
          onPress={onCreateAlert}
        />
      }
    >
      <View style={styles.fields}>
        <TextComponent p2 mediumGrey accessibilityRole="header">
          {t('custom-alerts-description', 'Alert me when a transaction:')}
        </TextComponent>
        <DeliveryChannels
          title={t('custom-alerts-form-title-delivery-method', 'Delivery method (select one)')}
          singleSelect
          {...formAdapters.alertDelivery(form, 'deliveryMethod')}
        />
        <AccountSelector
          title={t('custom-alerts-form-title-account', 'Account')}
          label={t('custom-alerts-form-label-account', 'Account name')}
          multiSelect={false}
          selectAll={false}
          selectedAccounts={selectedAccounts ?? []}
          {...accounts}
        />
        <OptionalAmountInput
          title={t('custom-alerts-form-title-transaction-amount', 'Transaction amount')}
          label={t('custom-alerts-form-label-amount-greater', 'Amount greater than')}
          showDollars
          {...formAdapters.amountInput(form, 'greaterThanAmount')}
        />
        <OptionalAmountInput
          label={t('custom-alerts-form-label-amount-lesser', 'Amount less than')}
          showDollars
          {...formAdapters.amountInput(form, 'lessThanAmount')}
        />
        <OptionalAmountInput
          title={t('custom-alerts-form-title-resulting-balance', 'Resulting balance')}
          label={t('custom-alerts-form-label-balance-greater', 'Balance greater than')}
          showDollars
          {...formAdapters.amountInput(form, 'greaterThanBalance')}
        />
        <OptionalAmountInput
          label={t('custom-alerts-form-label-balance-lesser', 'Balance less than')}
          showDollars
          {...formAdapters.amountInput(form, 'lessThanBalance')}
        />
        <AlertTextInput
          title={t('custom-alerts-form-title-description', 'Contains the following keywords')}
          placeholder={t('custom-alerts-form-placeholder-description', 'e.g. Venmo')}
          subText={t('custom-alerts-form-subtext-description', 'Use commas to separate keywords')}
          {...formAdapters.input(form, 'description')}
        />
      </View>
    </FormScreen>
  );
}

/**
 * The gap alone separates the fields, so an amount input without a title follows its titled
 * partner at the same distance as any other field.
 */
const styles = StyleSheet.create({ fields: { gap: 12 } });
