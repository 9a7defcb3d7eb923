import { StyleSheet, View } from 'react-native';
import { defaultApiOptions } from '@/api/fetchApi';
import { buildConfiguration } from '@/platform/buildConfiguration';
import type { InsuranceApplicant } from '@/store/thunks/writes';
import { Loading } from '@/ui/alerts/Loading';
import { bindField, Form } from '@/ui/boundForm';
import { InputMasked } from '@/ui/inputs/InputMasked';
import { MultipleSelectList } from '@/ui/inputs/pickers/MultipleSelectList';
import { useIsLargeText } from '@/ui/inputs/textScale';
import { VTextInput } from '@/ui/inputs/VTextInput';
import { FormScreen } from '@/ui/screens/FormScreen';
import { TextComponent } from '@/ui/text/TextComponent';
import { Notice } from '../wizards/Notice';
import { PartnerBadge } from '../wizards/PartnerBadge';
import { PartnerTerms } from '../wizards/PartnerTerms';
import { Step } from '../wizards/Step';

type Address = InsuranceApplicant['address'];

export interface VerifyFormValue {
  /** The birthday may still be missing. */
  user: Omit<InsuranceApplicant['user'], 'dateOfBirth'> & { dateOfBirth?: Date };
  address: Address;
  eula?: { isAgreed?: boolean };
}

interface InsuranceVerifyFormProps {
  formValue: VerifyFormValue;
  formOnChange(patch: Partial<VerifyFormValue>): void;
  formError?: string;
  isCreating: boolean;
  formOnSubmit(): void;
}

const REQUIRED = 'Must be filled in';
const OPTIONAL = { validate: () => undefined };

/** Of several fields that are empty, the first is named. */
function findEmpty<Fields extends object>(fields: Fields, ...names: (keyof Fields)[]) {
  const empty = names.find((name) => !fields[name]);
  return empty && { [empty]: REQUIRED };
}

const validateUser = ({ user }: VerifyFormValue) => findEmpty(user, 'email', 'firstName', 'lastName', 'dateOfBirth');
const addressFormValidation = ({ address }: VerifyFormValue) =>
  findEmpty(address, 'streetAddress', 'city', 'regionCode', 'postalCode');
const validateEula = ({ eula }: VerifyFormValue) => (eula?.isAgreed ? undefined : REQUIRED);

const AGREEMENT = [{ key: 'isAgreed', title: 'I agree' }];

const { LEMONADE_TERMS_URL, LEMONADE_PRIVACY_URL } = buildConfiguration;

/** Who is to be insured, and where. */
export function InsuranceVerifyForm({
  formValue,
  formOnChange,
  formError,
  isCreating,
  formOnSubmit,
}: InsuranceVerifyFormProps) {
  const isLarge = useIsLargeText();
  const row = isLarge ? undefined : styles.row;
  const share = (flex: number) => (isLarge ? undefined : { flex });
  if (isCreating) {
    return (
      <Loading
        titleText="Crunching some numbers"
        statusText="Please hold while Lemonade analyzes your data"
        icon={<PartnerBadge icon="umbrella" />}
        // Before the request has ended, there is nothing to load again.
        timeoutMilliseconds={defaultApiOptions.timeoutMilliseconds}
      />
    );
  }
  return (
    <FormScreen keyboardShouldPersistTaps="handled">
      {formError && <Notice isError text={formError} />}
      <Step iconName="user" headerText="Verify your info">
        <TextComponent p2>
          As a convenience to you, we've prefilled the form below. You may modify the information for the desired
          property and policy holder.
        </TextComponent>
        <Form
          data={formValue}
          onChange={formOnChange}
          actions={{ label: 'Get an instant quote', onSubmit: async () => formOnSubmit() }}
        >
          <Form {...bindField('user', { validate: validateUser })}>
            <VTextInput {...bindField('email', { label: 'Email' })} keyboardType="email-address" />
            <View style={row}>
              <View style={share(1)}>
                <VTextInput {...bindField('firstName', { label: 'First name' })} />
              </View>
              <View style={share(1)}>
                <VTextInput {...bindField('lastName', { label: 'Last name' })} />
              </View>
            </View>
            <InputMasked
              {...bindField('dateOfBirth', { label: 'Date of birth' })}
              type="dob"
              placeholder="MM/DD/YYYY"
            />
          </Form>
          <Form {...bindField('address', { validate: addressFormValidation })}>
            <VTextInput {...bindField('streetAddress', { label: 'Street' })} />
            <VTextInput {...bindField('streetAddress2', { label: 'Floor, Apt, etc.', ...OPTIONAL })} />
            <View style={row}>
              <View style={share(1)}>
                <VTextInput {...bindField('city', { label: 'City' })} />
              </View>
              <View style={share(0.4)}>
                <VTextInput {...bindField('regionCode', { label: 'State' })} />
              </View>
              <View style={share(0.7)}>
                <VTextInput {...bindField('postalCode', { label: 'ZIP Code' })} />
              </View>
            </View>
          </Form>
          <PartnerTerms
            before="By clicking here, you agree to Lemonade's"
            after="Furthermore, you instruct us to transmit the information you provided during this process to Lemonade."
            termsUrl={LEMONADE_TERMS_URL}
            privacyUrl={LEMONADE_PRIVACY_URL}
          />
          <MultipleSelectList multiple options={AGREEMENT} {...bindField('eula', { validate: validateEula })} />
        </Form>
      </Step>
    </FormScreen>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', gap: 12 } });
