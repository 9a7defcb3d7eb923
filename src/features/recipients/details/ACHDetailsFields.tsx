/*
 * Renders the ACH part of the details screen: two masked number inputs and a choice of account
 * type. It keeps no state, as the adapters read from and write to the form that the parent passes
 * in.
 */
import { StyleSheet, View } from 'react-native';
import { useL10n } from '@/l10n';
import { entities } from '@/library';
import { formAdapters } from '@/ui/forms';
import { RadioButtons } from '@/ui/inputs/choices/RadioButtons';
import { Subheading } from '@/ui/screens/Subheading';
import { AccountFields } from './AccountFields';
import { getAccountTypeLabel } from './getAccountTypeLabel';

/**
 * Built once when the module loads. Each value serves both as the option's id, which the form
 * stores, and as the source of its translated label.
 */
const ACCOUNT_TYPES = Object.values(entities.recipients.ACCOUNT_TYPE_OPTIONS);

/**
 * Derived from the hook, so the prop follows the form's fields when they change.
 */
type ACHForm = ReturnType<typeof entities.recipients.ACHDestinationForm.useForm>;

export function ACHDetailsFields({ form }: { form: ACHForm }) {
  const { t } = useL10n();
  return (
    <View style={styles.fields}>
      <AccountFields
        accountNumber={{
          label: t('ach-payments-ach-destination-account-number', 'Account number'),
          ...formAdapters.input(form, 'accountNumber'),
        }}
        routingNumber={{
          label: t('ach-payments-ach-destination-routing-number', 'Routing number'),
          ...formAdapters.input(form, 'routingNumber'),
        }}
      />
      <Subheading text={t('ach-payments-ach-destination-account-type', 'Account type')} />
      <RadioButtons
        options={ACCOUNT_TYPES.map((type) => ({ id: type, label: getAccountTypeLabel(type, t) }))}
        scrollEnabled={false}
        {...formAdapters.radio(form, 'accountType')}
      />
    </View>
  );
}

const styles = StyleSheet.create({ fields: { paddingVertical: 20 } });
