/*
 * Renders the address form, while `useEditAddress` holds the values and sends them. Each change in
 * the inputs goes through `handleChanges` to that hook, and the Save button in the footer calls
 * its `submitForm`, which closes the drawer unless the member has to correct or resend something.
 * The mailing address and its checkbox are left out for business users.
 */
import { useL10n } from '@/l10n';
import { AddressFormPart } from '@/ui/addresses/AddressFormPart';
import type { AddressFormValues } from '@/ui/addresses/addressValues';
import type { DrawerScreenProps } from '@/ui/drawers';
import { Form } from '@/ui/forms';
import { Checkbox } from '@/ui/inputs/choices/Checkbox';
import { FormScreen } from '@/ui/screens/FormScreen';
import { Subheading } from '@/ui/screens/Subheading';
import type { AddressPair } from '../profileFields';
import { SaveButton } from '../SaveButton';
import { useEditAddress } from './useEditAddress';

/** The form for the residential or business address and, if the institution has them, the mailing address. */
export function EditAddress({ route, close }: DrawerScreenProps<{ addresses: AddressPair }>) {
  const { t } = useL10n();
  const edit = useEditAddress(route.params.addresses, close);
  return (
    <FormScreen footer={<SaveButton loading={edit.loading} onPress={edit.submitForm} />}>
      <Subheading
        text={
          edit.isBusinessUser
            ? t('edit-profile-subtitle-business', 'Business address')
            : t('edit-profile-subtitle-residential', 'Residential address')
        }
      />
      <AddressFields
        testIDPrefix="primary-"
        initialValues={edit.initial.primary}
        handleChanges={edit.setPrimaryFormValues}
      />
      {edit.institutionHasMailingAddress && (
        <>
          <Subheading text={t('edit-profile-subtitle-mailing', 'Mailing address')} />
          <AddressFields
            testIDPrefix="mailing-"
            isHidden={edit.addressesMatch}
            initialValues={edit.initial.mailing}
            handleChanges={edit.setMailingFormValues}
          />
          <Checkbox
            label={t('edit-profile-checkbox-label-edit-address', 'Same as residential address')}
            selected={edit.addressesMatch}
            onChange={edit.onCheck}
          />
        </>
      )}
    </FormScreen>
  );
}

interface AddressFieldsProps {
  initialValues: AddressFormValues;
  handleChanges(values: AddressFormValues): void;
  testIDPrefix: string;
  /** Hides the inputs, but keeps their values. */
  isHidden?: boolean;
}

/**
 * `Form` stays mounted while its inputs are hidden, so clearing the checkbox brings back the
 * earlier values. `onSubmit` is empty, because the Save button is outside this form and submits
 * both addresses together. With the country input hidden, the country remains the one from
 * `initialValues`.
 */
function AddressFields({ initialValues, isHidden = false, ...props }: AddressFieldsProps) {
  return (
    <Form initialValues={initialValues} onSubmit={() => {}}>
      {() => !isHidden && <AddressFormPart hideCountryCode maxLength={35} {...props} />}
    </Form>
  );
}
