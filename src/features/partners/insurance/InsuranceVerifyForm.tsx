/*
 * Collects the applicant's personal data, the address of the home and the agreement to the terms,
 * from which a quote is requested. The values live with the caller: they come in as `formValue`,
 * and edits go back through `formOnChange`. An outer bound form holds a nested form for `user` and
 * another for `address`, each with its own validator from useValidation, while the agreement is
 * bound as a single field. During the creation of a quote, a loading view takes the place of the
 * form.
 */
import { StyleSheet, View } from 'react-native';
import { defaultApiOptions } from '@/api/fetchApi';
import { useL10n } from '@/l10n';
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
  /** `dateOfBirth` is undefined until the member has entered it. */
  user: Omit<InsuranceApplicant['user'], 'dateOfBirth'> & { dateOfBirth?: Date };
  address: Address;
  /**
   * Absent until the member touches the checkbox, since the initial state of the wizard doesn't
   * set it.
   */
  eula?: { isAgreed?: boolean };
}

interface InsuranceVerifyFormProps {
  formValue: VerifyFormValue;
  /**
   * The wizard merges a patch at the top level only, so a patch with `user` or `address` must hold
   * that whole object, not just the edited field.
   */
  formOnChange(patch: Partial<VerifyFormValue>): void;
  formError?: string;
  isCreating: boolean;
  formOnSubmit(): void;
}

/**
 * Accepts every value. It is spread into the options of the apartment field, which may stay empty
 * and which validateAddress doesn't check either.
 */
const OPTIONAL = { validate: () => undefined };

function useValidation() {
  const { t } = useL10n();
  const required = t('general-form-must-be-filled-error', 'Must be filled in');
  /** Returns an error for the first empty field. */
  function findEmpty<Fields extends object>(fields: Fields, ...names: (keyof Fields)[]) {
    // The order of the names decides which error is shown. With `firstName` and `lastName` both
    // '', the result is `{ firstName: 'Must be filled in' }`, and the last name is flagged once
    // the first name is there.
    const empty = names.find((name) => !fields[name]);
    // With no empty field, `empty` is undefined and is returned as such, which stands for "no
    // error".
    return empty && { [empty]: required };
  }
  return {
    validateUser: ({ user }: VerifyFormValue) => findEmpty(user, 'email', 'firstName', 'lastName', 'dateOfBirth'),
    validateAddress: ({ address }: VerifyFormValue) =>
      findEmpty(address, 'streetAddress', 'city', 'regionCode', 'postalCode'),
    // Returns a plain text instead of an object by field, because the agreement is bound as one
    // field. An unchecked box and a missing `eula` fail alike.
    validateEula: ({ eula }: VerifyFormValue) => (eula?.isAgreed ? undefined : required),
  };
}

const { LEMONADE_TERMS_URL, LEMONADE_PRIVACY_URL } = buildConfiguration;

/** Form for the insured person and the address of the home. */
export function InsuranceVerifyForm({
  formValue,
  formOnChange,
  formError,
  isCreating,
  formOnSubmit,
}: InsuranceVerifyFormProps) {
  const { t } = useL10n();
  const { validateUser, validateAddress, validateEula } = useValidation();
  const isLarge = useIsLargeText();
  // With large text, the row style and the shares are both dropped, so the fields stack at full
  // width instead of being squeezed side by side.
  const row = isLarge ? undefined : styles.row;
  // Shares are relative to their row: 1, 0.4 and 0.7 add up to 2.1, so the city gets about 48%,
  // the state 19% and the ZIP code 33% of the width left after the gaps.
  const share = (flex: number) => (isLarge ? undefined : { flex });
  // Unmounting the form here loses no input, because the caller owns the values. If the quote
  // fails, the form returns with them and with `formError` on top.
  if (isCreating) {
    return (
      <Loading
        titleText={t('insurance-title-quoting', 'Crunching some numbers')}
        statusText={t('insurance-description-quoting', 'Please hold while Lemonade analyzes your data')}
        icon={<PartnerBadge icon="umbrella" />}
        // The reload button only appears after the request has timed out.
        timeoutMilliseconds={defaultApiOptions.timeoutMilliseconds}
      />
    );
  }
  return (
    <FormScreen keyboardShouldPersistTaps="handled">
      {formError && <Notice isError text={formError} />}
      <Step iconName="user" headerText={t('insurance-title-verify', 'Verify your info')}>
        <TextComponent p2>
          {t(
            'insurance-description-verify',
            "As a convenience to you, we've prefilled the form below. You may modify the information for the desired property and policy holder.",
          )}
        </TextComponent>
        <Form
          data={formValue}
          onChange={formOnChange}
          actions={{ label: t('insurance-button-quote', 'Get an instant quote'), onSubmit: async () => formOnSubmit() }}
        >
          <Form {...bindField('user', { validate: validateUser })}>
            <VTextInput
              {...bindField('email', { label: t('insurance-label-email', 'Email') })}
              keyboardType="email-address"
            />
            <View style={row}>
              <View style={share(1)}>
                <VTextInput {...bindField('firstName', { label: t('insurance-label-first-name', 'First name') })} />
              </View>
              <View style={share(1)}>
                <VTextInput {...bindField('lastName', { label: t('insurance-label-last-name', 'Last name') })} />
              </View>
            </View>
            <InputMasked
              {...bindField('dateOfBirth', { label: t('insurance-label-date-of-birth', 'Date of birth') })}
              type="dob"
              placeholder={t('insurance-placeholder-date-of-birth', 'MM/DD/YYYY')}
            />
          </Form>
          <Form {...bindField('address', { validate: validateAddress })}>
            <VTextInput {...bindField('streetAddress', { label: t('insurance-label-street', 'Street') })} />
            <VTextInput
              {...bindField('streetAddress2', {
                label: t('insurance-label-apartment', 'Floor, Apt, etc.'),
                ...OPTIONAL,
              })}
            />
            <View style={row}>
              <View style={share(1)}>
                <VTextInput {...bindField('city', { label: t('insurance-label-city', 'City') })} />
              </View>
              <View style={share(0.4)}>
                <VTextInput {...bindField('regionCode', { label: t('insurance-label-state', 'State') })} />
              </View>
              <View style={share(0.7)}>
                <VTextInput {...bindField('postalCode', { label: t('insurance-label-zip-code', 'ZIP Code') })} />
              </View>
            </View>
          </Form>
          <PartnerTerms
            id="insurance-markdown-terms"
            before="By clicking here, you agree to Lemonade's"
            after="Furthermore, you instruct us to transmit the information you provided during this process to Lemonade."
            termsUrl={LEMONADE_TERMS_URL}
            privacyUrl={LEMONADE_PRIVACY_URL}
          />
          <MultipleSelectList
            multiple
            options={[{ key: 'isAgreed', title: t('insurance-option-agree', 'I agree') }]}
            {...bindField('eula', { validate: validateEula })}
          />
        </Form>
      </Step>
    </FormScreen>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', gap: 12 } });
