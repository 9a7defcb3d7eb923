/*
 * Renders the editable wire details: the two account numbers and the bank address. Everything
 * typed goes through the adapters into the wire form that the parent owns and saves. The inner
 * Form only gives the address part the parent it needs, so its submit handler does nothing and its
 * initial values are not what gets saved.
 */
import { StyleSheet, View } from 'react-native';
import { useL10n } from '@/l10n';
import type { entities } from '@/library';
import { AddressFormPart } from '@/ui/addresses/AddressFormPart';
import { Form, formAdapters } from '@/ui/forms';
import { AccountFields } from './AccountFields';

/** `AddressFormPart` requires a parent `Form` with these values, but its inputs are bound to the wire form. */
const EMPTY_US_ADDRESS = { streetAddress: '', streetAddress2: '', city: '', state: '', zipCode: '', country: 'US' };

/**
 * Taken from the hook's return type, so the field paths used below are those of the wire form.
 */
type WireForm = ReturnType<typeof entities.recipients.WireDestinationForm.useForm>;

export function WireDetailsFields({ form }: { form: WireForm }) {
  const { t } = useL10n();
  // This setter is for the address's state, not React state. It is separated from the other
  // dropdown props so that it can be wrapped below: a cleared choice arrives as null or undefined
  // and is stored as an empty string, while a code such as "NY" passes through unchanged.
  const { onChangeValue: setState, ...state } = formAdapters.dropdown(form, 'address.regionCode');
  return (
    <View style={styles.fields}>
      <AccountFields
        accountNumber={{
          label: t('ach-payments-wire-destination-account-number', 'Account Number'),
          ...formAdapters.input(form, 'accountNumber'),
        }}
        routingNumber={{
          label: t('ach-payments-wire-destination-routing-number', 'Routing Number'),
          ...formAdapters.input(form, 'routingNumber'),
        }}
      />
      <Form initialValues={EMPTY_US_ADDRESS} onSubmit={() => {}}>
        {() => (
          <AddressFormPart
            hideCountryCode
            dropDownDirection="TOP"
            fieldProps={{
              streetAddress: formAdapters.input(form, 'address.streetAddress'),
              streetAddress2: formAdapters.input(form, 'address.streetAddress2'),
              city: formAdapters.input(form, 'address.city'),
              state: { ...state, onChangeValue: (code) => setState(code ?? '') },
              zipCode: formAdapters.input(form, 'address.postalCode'),
            }}
          />
        )}
      </Form>
    </View>
  );
}

const styles = StyleSheet.create({ fields: { paddingVertical: 20 } });
