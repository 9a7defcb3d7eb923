/*
 * Shows the drawer form for adding a business as a payee. The form holds one flat set of values,
 * which the schema checks before `submit` turns them into the nested, snake_case request.
 * `useAddPayee` sends that request with the drawer's `emit` and `close`, so selecting the new
 * payee and handling a failure happen there and not in this component. Its `loading` flag comes
 * back to the footer button.
 */
import { StyleSheet, View } from 'react-native';
import { object } from 'yup';
import { useL10n } from '@/l10n';
import { AddressFormPart } from '@/ui/addresses/AddressFormPart';
import { AddressSchema } from '@/ui/addresses/addressValues';
import { AlertV2 } from '@/ui/alerts/AlertV2';
import { Button } from '@/ui/buttons/Button';
import type { DrawerScreenProps } from '@/ui/drawers';
import { Form, validation } from '@/ui/forms';
import { InputMasked, KEYBOARD_WITH_LETTERS } from '@/ui/inputs/InputMasked';
import { NameInput } from '@/ui/inputs/NameInput';
import { KATextInput } from '@/ui/keyboard';
import { FormScreen } from '@/ui/screens/FormScreen';
import { Tooltip } from '@/ui/tooltip';
import { useAddPayee } from './useAddPayee';

/**
 * The keys must equal the `name` of the fields and the keys of the schema, because that is how a
 * value, its input and its rule find each other. The type of `submit` is derived from this object
 * too, so a new field begins here. The country starts as "US", whereas the other values start
 * empty.
 */
const EMPTY_BUSINESS = {
  name: '',
  description: '',
  accountNumber: '',
  phone: '',
  streetAddress: '',
  streetAddress2: '',
  city: '',
  state: '',
  zipCode: '',
  country: 'US',
};

/**
 * `concat` merges the address rules into the same flat object, so the address fields are validated
 * beside the others and not under an `address` key.
 */
const SCHEMA = object({
  name: validation.contact.name,
  description: validation.required,
  // No format, because members without an account number can enter another identifier.
  accountNumber: validation.required,
  phone: validation.numbers.phoneNumber,
}).concat(AddressSchema);

export function NewBusinessScreen({ emit, close }: DrawerScreenProps) {
  const { t } = useL10n();
  const { add, loading } = useAddPayee({ emit, close });
  // The four named values are taken out, and `address` is what remains of the flat form. It is
  // mapped key by key because the request uses other names: the state "UT" is sent as
  // `region_code: 'UT'`, and the zip code as `postal_code`. A key added to the form is therefore
  // not sent until it is also listed here.
  const submit = ({ name, description, phone, accountNumber, ...address }: typeof EMPTY_BUSINESS) =>
    add({
      type: 'business',
      name,
      description,
      phone,
      account_number: accountNumber,
      address: {
        street_address: address.streetAddress,
        street_address_2: address.streetAddress2,
        city: address.city,
        region_code: address.state,
        postal_code: address.zipCode,
        country_code: address.country,
      },
    });
  // The footer is built inside the form's render function, because the button needs `handleSubmit`
  // although it stands apart from the fields.
  return (
    <Form initialValues={EMPTY_BUSINESS} validationSchema={SCHEMA} onSubmit={submit}>
      {({ Field, handleSubmit }) => (
        <FormScreen
          footer={
            <Button
              label={t('new-payee-button-add', 'Add payee')}
              loading={loading}
              centeredSpinner
              testID="submit"
              onPress={handleSubmit}
            />
          }
        >
          <AlertV2
            kind="info"
            text={t(
              'new-payee-description-business',
              'Make sure to enter the correct merchant account number and zip code. Incorrect entries will result in payment by physical check.',
            )}
          />
          <Field name="name">
            {(field) => <NameInput label={t('new-payee-label-name', 'Name')} autoFocus {...field} testID="name" />}
          </Field>
          <Field name="description">
            {(field) => (
              <KATextInput
                label={t('new-payee-label-description', 'Description (e.g. utilities)')}
                {...field}
                testID="description"
              />
            )}
          </Field>
          <View style={styles.row}>
            <View style={styles.field}>
              <Field name="accountNumber">
                {(field) => (
                  <InputMasked
                    type="accountNumber"
                    renderTextInput={KATextInput}
                    inputLabel={t('new-payee-label-account-number', 'Account number')}
                    keyboardType={KEYBOARD_WITH_LETTERS}
                    autoCapitalize="characters"
                    {...field}
                    testID="account-number"
                  />
                )}
              </Field>
            </View>
            <View style={styles.tooltip}>
              <Tooltip
                text={t(
                  'new-payee-description-account-number',
                  'If you don’t have an account number, enter another identifying number.',
                )}
                autocloseMs={5000}
              />
            </View>
          </View>
          <Field name="phone">
            {(field) => (
              <InputMasked
                type="phone"
                renderTextInput={KATextInput}
                inputLabel={t('new-payee-label-phone', 'Phone')}
                {...field}
                testID="phone"
              />
            )}
          </Field>
          <AddressFormPart />
        </FormScreen>
      )}
    </Form>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  field: { flex: 1 },
  // Aligned with the input, regardless of the height of its error message.
  tooltip: { paddingTop: 17 },
});
