/*
 * Renders the form for a wire recipient's name, address and bank numbers, and hands the result to
 * the caller through onSubmit. The fields start from a saved recipient if its id is given and its
 * record is found, and from empty values otherwise. One of two schemas, chosen by a feature flag,
 * checks the input. On submit the entered values stay as they are, and formatted copies are added
 * under separate display keys. The form neither saves nor sends anything itself.
 */
import { object } from 'yup';
import { LimitsAndDisclosuresLink } from '@/features/transfers';
import { useL10n } from '@/l10n';
import { entities, useFeature } from '@/library';
import { AddressFormPart } from '@/ui/addresses/AddressFormPart';
import { AddressSchema, formatAddressText, sanitizeZipCode } from '@/ui/addresses/addressValues';
import { Button } from '@/ui/buttons/Button';
import { Form, validation } from '@/ui/forms';
import { InputMasked } from '@/ui/inputs/InputMasked';
import { getMask } from '@/ui/inputs/masks';
import { NameInput } from '@/ui/inputs/NameInput';
import { KATextInput } from '@/ui/keyboard';
import { FormScreen } from '@/ui/screens/FormScreen';
import { Subheading } from '@/ui/screens/Subheading';

/**
 * The country is preset because the address part hides its country field, so the member has no way
 * to fill it in here.
 */
const EMPTY_RECIPIENT = {
  name: '',
  streetAddress: '',
  streetAddress2: '',
  city: '',
  state: '',
  zipCode: '',
  country: 'US',
  accountNumber: '',
  routingNumber: '',
};

/**
 * Derived from the constant, so a key added there also has to be returned by useInitialValues, or
 * the types no longer match.
 */
type WireRecipientValues = typeof EMPTY_RECIPIENT;

/** The form values, and the formatted texts for the review screen. */
export type FilledWireRecipient = WireRecipientValues &
  Record<'displayAddress' | 'displayAccountNumber' | 'displayRoutingNumber', string>;

/** Maximum length of the name and of each address line in a wire transfer. */
const MAX_LENGTH = 35;
/**
 * Repeats the number of MAX_LENGTH in words, so the two have to be changed together.
 */
const TOO_LONG = 'Limit is 35 characters';

/**
 * Adds the name and the bank numbers to the shared address rules. The street rule is a parameter
 * because it is the one point in which the two schemas differ. A street of exactly 35 characters
 * passes the limit, and one of 36 gets the TOO_LONG message.
 */
const createSchema = (streetAddress: typeof validation.contact.streetAddress) =>
  AddressSchema.concat(
    object({
      name: validation.contact.name.max(MAX_LENGTH, TOO_LONG),
      streetAddress: streetAddress.max(MAX_LENGTH, TOO_LONG),
      accountNumber: validation.numbers.accountNumber,
      routingNumber: validation.numbers.routingNumber,
    }),
  );

/**
 * Both schemas are built once, at module level, so rendering picks an existing object instead of
 * building a new one.
 */
const SCHEMA = createSchema(validation.contact.streetAddress);
const SCHEMA_WITHOUT_PO_BOXES = createSchema(validation.contact.streetAddressDisallowPoBox);

/** Returns the details of a saved recipient, or empty values for a new one. */
function useInitialValues(recipientId?: string): WireRecipientValues {
  // Called for a new recipient too, with an undefined id, because a hook can't be skipped on some
  // renders.
  const recipient = entities.wires.useOneWireRecipient(recipientId);
  if (!recipient) {
    return EMPTY_RECIPIENT;
  }
  // Maps the record's snake_case keys to the form's names. A missing address or a null field
  // becomes an empty string, since the form values are all strings. The country comes from the
  // preset, not from the record.
  const { name, address, account_number, routing_number } = recipient;
  return {
    name: name ?? '',
    streetAddress: address?.street_address ?? '',
    streetAddress2: address?.street_address_2 ?? '',
    city: address?.city ?? '',
    state: address?.region_code ?? '',
    zipCode: sanitizeZipCode(address?.postal_code ?? ''),
    country: EMPTY_RECIPIENT.country,
    accountNumber: account_number ?? '',
    routingNumber: routing_number ?? '',
  };
}

interface WireRecipientFormProps {
  /**
   * Receives the entered values plus the three display texts. The caller may return anything.
   */
  onSubmit(recipient: FilledWireRecipient): unknown;
  /** Id of the saved recipient to edit. Undefined for a new recipient. */
  recipientId?: string;
  title?: string;
  buttonLabel?: string;
  /**
   * Shows the link to the limits below the fields unless the caller passes false.
   */
  limitsAndDisclosures?: boolean;
  /**
   * Puts the button in its loading state while the caller is still busy with the submitted
   * recipient.
   */
  submitting?: boolean;
}

export function WireRecipientForm({
  onSubmit,
  recipientId,
  title,
  buttonLabel,
  limitsAndDisclosures = true,
  submitting = false,
}: WireRecipientFormProps) {
  const { t } = useL10n();
  const mustHaveStreet = useFeature().featureEnabled('disallow_wire_address_pobox');
  const initialValues = useInitialValues(recipientId);
  // The raw numbers stay in accountNumber and routingNumber for the request. The masked texts go
  // into keys of their own, so formatting can't leak into what is sent.
  const submit = (values: WireRecipientValues) =>
    onSubmit({
      ...values,
      displayAddress: formatAddressText(values),
      displayAccountNumber: getMask('accountNumber').formatted(values.accountNumber),
      displayRoutingNumber: getMask('routing').formatted(values.routingNumber),
    });
  // In each field, props written after the field spread win over those inside it, and props
  // written before it can be overridden. That is why testID comes last. The length limit is set on
  // the inputs as well as in the schema, so typing normally stops before the error is needed.
  return (
    <Form
      initialValues={initialValues}
      validationSchema={mustHaveStreet ? SCHEMA_WITHOUT_PO_BOXES : SCHEMA}
      onSubmit={submit}
    >
      {({ Field, handleSubmit }) => (
        <FormScreen
          title={title}
          footer={
            <Button
              label={buttonLabel ?? t('wire-button-review', 'Review')}
              loading={submitting}
              centeredSpinner
              testID="wire-review-button"
              onPress={handleSubmit}
            />
          }
        >
          <Subheading text={t('wire-recipient-title-residence', 'Residential details')} />
          <Field name="name">
            {(field) => (
              <NameInput
                label={t('wire-recipient-label-name', 'Recipient name')}
                autoFocus
                maxLength={MAX_LENGTH}
                {...field}
                testID="name"
              />
            )}
          </Field>
          <AddressFormPart hideCountryCode maxLength={MAX_LENGTH} />
          <Subheading text={t('wire-recipient-title-bank', 'Wire bank details')} />
          <Field name="accountNumber">
            {(field) => (
              <InputMasked
                type="accountNumber"
                renderTextInput={KATextInput}
                inputLabel={t('wire-recipient-label-account-number', 'Account number')}
                {...field}
                testID="account-number"
              />
            )}
          </Field>
          <Field name="routingNumber">
            {(field) => (
              <InputMasked
                type="routing"
                renderTextInput={KATextInput}
                inputLabel={t('wire-recipient-label-routing-number', 'Routing number')}
                {...field}
                testID="routing-number"
              />
            )}
          </Field>
          {limitsAndDisclosures && <LimitsAndDisclosuresLink limitGroup="wire" />}
        </FormScreen>
      )}
    </Form>
  );
}
