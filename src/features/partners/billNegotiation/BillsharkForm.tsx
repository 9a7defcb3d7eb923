import { StyleSheet } from 'react-native';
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

/** What the negotiators have to know, as far as it is filled in. */
export interface BillsharkFormValue {
  dateOfBirth?: Date;
  tinLastFour?: string;
  /** In dollars. */
  amount?: string;
  accountPin?: string;
  specialInstructions?: string;
}

interface BillsharkFormProps {
  /** A card counts as linked while the service is still asked about it. */
  cardLink: 'none' | 'linked' | 'failed';
  renderCreditCardForm(): void;
  providerName: string;
  formValue: BillsharkFormValue;
  formOnChange(patch: BillsharkFormValue): void;
  /** Takes the place of what the server said. */
  formError?: string;
  /** What is being done of a submission. */
  progress?: string;
  onSubmit(): Promise<void>;
}

const OPTIONAL = { validate: () => undefined };

const { BILLSHARK_TERMS_URL, BILLSHARK_PRIVACY_URL } = buildConfiguration;

/** The card that pays for a success, and what the negotiators have to know. */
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
  const isLinked = cardLink === 'linked';
  const submit = { label: 'Submit for Negotiation', centeredSpinner: true, onSubmit };
  const wait = { label: 'Please link a credit card', isDisabled: true, onSubmit: () => {} };
  return (
    <FormScreen keyboardShouldPersistTaps="handled">
      {isLinked ? (
        <Step iconName="credit-card" headerText="Credit card successfully linked">
          <Icon aria-hidden icon="check-circle" size={100} color={Colors.PRIMARY} style={styles.check} />
        </Step>
      ) : (
        <Step iconName="credit-card" headerText="Link your credit card">
          <TextComponent p1>Billshark will only charge you if they are successful in saving you money</TextComponent>
          {cardLink === 'failed' && <Notice isError text="Your card could not be linked. Please try again." />}
          <Button label="Link card" onPress={renderCreditCardForm} />
        </Step>
      )}
      <Step iconName="user" headerText="Provide additional info">
        <TextComponent p1>
          {`Billshark needs the following information to best negotiate your ${providerName} bill`}
        </TextComponent>
        <Form data={formValue} onChange={formOnChange} errors={formError} actions={isLinked ? submit : wait}>
          <InputMasked {...bindField('dateOfBirth', { label: 'Date of birth' })} type="dob" placeholder="MM/DD/YYYY" />
          <VTextInput
            {...bindField('tinLastFour', { label: 'Last 4 of SSN or TIN' })}
            keyboardType="number-pad"
            maxLength={4}
          />
          <InputMasked {...bindField('amount', { label: 'Amount of last bill', ...OPTIONAL })} type="currency" />
          <VTextInput {...bindField('accountPin', { label: 'Account pin', ...OPTIONAL })} keyboardType="number-pad" />
          <VTextInput
            {...bindField('specialInstructions', { label: 'Special instructions (optional)', ...OPTIONAL })}
            placeholder="Let Billshark know that..."
          />
          {isLinked && (
            <PartnerTerms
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
