/*
 * Shows the two steps before a bill goes to Billshark: linking a payment card and filling in
 * details about the member and the bill. The component keeps no state of its own; values, patches,
 * errors and progress all pass through its props, which BillsharkScreen fills from useBillshark.
 * The cardLink prop decides what is on offer: until it is "linked", the first step has a button to
 * the card form and the submit action is disabled. Once it is, a check mark replaces that button,
 * and the terms appear above an active submit action.
 */
import { StyleSheet } from 'react-native';
import { useL10n } from '@/l10n';
import { buildConfiguration } from '@/platform/buildConfiguration';
import { bindField, Form } from '@/ui/boundForm';
import { Button } from '@/ui/buttons/Button';
import { Icon } from '@/ui/icon/Icon';
import { InputMasked } from '@/ui/inputs/InputMasked';
import { VTextInput } from '@/ui/inputs/VTextInput';
import { FormScreen } from '@/ui/screens/FormScreen';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { Notice } from '../wizards/Notice';
import { PartnerTerms } from '../wizards/PartnerTerms';
import { Step } from '../wizards/Step';

/** Values of the form. Fields are undefined until the member fills them in. */
export interface BillsharkFormValue {
  dateOfBirth?: Date;
  /**
   * Kept as text because the digits are an identifier, not a quantity: "0131" as a number would
   * become 131 and lose its leading zero.
   */
  tinLastFour?: string;
  /** In dollars. */
  amount?: string;
  accountPin?: string;
  specialInstructions?: string;
}

interface BillsharkFormProps {
  /** Changes to "linked" when the request for the card's token is sent, before its response. */
  cardLink: 'none' | 'linked' | 'failed';
  /**
   * Despite its name it returns nothing to render. It asks the parent to replace this form with
   * the card form, so values typed here must live in the parent to survive.
   */
  renderCreditCardForm(): void;
  providerName: string;
  formValue: BillsharkFormValue;
  /**
   * Every field of BillsharkFormValue is optional, so a patch may hold just the field that
   * changed. The parent has to merge it with the other values.
   */
  formOnChange(patch: BillsharkFormValue): void;
  /** Overrides the error message from the server. */
  formError?: string;
  /** Description of the running step, shown during the submission. */
  progress?: string;
  onSubmit(): Promise<void>;
}

/**
 * Spread into the binding of a field that may stay empty: the validator returns undefined, hence
 * no message, for whatever input it gets. The date of birth and the last four digits don't use it
 * and keep the default check of bindField.
 */
const OPTIONAL = { validate: () => undefined };

const { BILLSHARK_TERMS_URL, BILLSHARK_PRIVACY_URL } = buildConfiguration;

/** Form for the payment card and the details that Billshark needs. */
export function BillsharkForm({
  cardLink,
  renderCreditCardForm,
  providerName,
  formValue,
  formOnChange,
  formError,
  progress,
  onSubmit,
}: BillsharkFormProps) {
  const { t } = useL10n();
  // Both "none" and "failed" count as not linked, so a failed attempt brings back the link button,
  // now with an error notice, and disables the submission again.
  const isLinked = cardLink === 'linked';
  // The terms further down quote this label word for word in English, so a change to the text here
  // needs the same change there.
  const submit = { label: t('billshark-button-submit', 'Submit for Negotiation'), centeredSpinner: true, onSubmit };
  // Takes the place of the submit action while no card is linked. The button stays visible but
  // disabled, and its label tells the member what is missing.
  const wait = {
    label: t('billshark-button-card-missing', 'Please link a credit card'),
    isDisabled: true,
    // Gives this object the same shape as the submit action, so that the Form can take either one.
    // It does nothing if called.
    onSubmit: () => {},
  };
  return (
    <FormScreen keyboardShouldPersistTaps="handled">
      {isLinked ? (
        <Step iconName="credit-card" headerText={t('billshark-title-card-linked', 'Credit card successfully linked')}>
          <Icon aria-hidden icon="check-circle" size={100} color={Colors.PRIMARY} style={styles.check} />
        </Step>
      ) : (
        <Step iconName="credit-card" headerText={t('billshark-title-card', 'Link your credit card')}>
          <TextComponent p1>
            {t(
              'billshark-description-card',
              'Billshark will only charge you if they are successful in saving you money',
            )}
          </TextComponent>
          {cardLink === 'failed' && (
            <Notice isError text={t('credit-card-error-link', 'Your card could not be linked. Please try again.')} />
          )}
          <Button label={t('billshark-button-card', 'Link card')} onPress={renderCreditCardForm} />
        </Step>
      )}
      <Step iconName="user" headerText={t('billshark-title-information', 'Provide additional info')}>
        <TextComponent p1>
          {t(
            'billshark-description-information',
            `Billshark needs the following information to best negotiate your ${providerName} bill`,
            { providerName },
          )}
        </TextComponent>
        <Form data={formValue} onChange={formOnChange} errors={formError} actions={isLinked ? submit : wait}>
          <InputMasked
            {...bindField('dateOfBirth', { label: t('billshark-label-date-of-birth', 'Date of birth') })}
            type="dob"
            placeholder={t('billshark-placeholder-date-of-birth', 'MM/DD/YYYY')}
          />
          <VTextInput
            {...bindField('tinLastFour', { label: t('billshark-label-tin', 'Last 4 of SSN or TIN') })}
            keyboardType="number-pad"
            maxLength={4}
          />
          <InputMasked
            {...bindField('amount', { label: t('billshark-label-amount', 'Amount of last bill'), ...OPTIONAL })}
            type="currency"
          />
          <VTextInput
            {...bindField('accountPin', { label: t('billshark-label-pin', 'Account pin'), ...OPTIONAL })}
            keyboardType="number-pad"
          />
          <VTextInput
            {...bindField('specialInstructions', {
              label: t('billshark-label-instructions', 'Special instructions (optional)'),
              ...OPTIONAL,
            })}
            placeholder={t('billshark-placeholder-instructions', 'Let Billshark know that...')}
          />
          {isLinked && (
            <PartnerTerms
              id="billshark-markdown-terms"
              before="By clicking on 'Submit for Negotiation', you agree to Billshark's"
              after="The data you input as well as other personal information like your name, email address, and address will be shared with Billshark."
              termsUrl={BILLSHARK_TERMS_URL}
              privacyUrl={BILLSHARK_PRIVACY_URL}
            />
          )}
        </Form>
        {progress && (
          <TextComponent p2 centered aria-live="polite">
            {progress}
          </TextComponent>
        )}
      </Step>
    </FormScreen>
  );
}

const styles = StyleSheet.create({ check: { alignItems: 'center' } });
