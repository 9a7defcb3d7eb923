/*
 * Lets the member confirm a pending external account by entering two deposit amounts, or unlink it
 * instead. The typed strings stay in local state until submission and then go to the verification
 * hook unchanged. The outcome is reported twice: in a toast for the member and, on failure, as a
 * rejected promise for the form. Unlinking skips validation, so it works with empty amounts.
 */
import { useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { useVerifyAccount } from '@/hooks/accounts/useVerifyAccount';
import { useToasts } from '@/hooks/useToasts';
import { useL10n } from '@/l10n';
import type { Account } from '@/library';
import { SessionEndedError } from '@/store/thunks/sendSigned';
import { bindField, Form } from '@/ui/boundForm';
import { InputMasked } from '@/ui/inputs/InputMasked';
import { TextComponent } from '@/ui/text/TextComponent';
import { useUnlinkExternalAccount } from './useUnlinkExternalAccount';

/** Amounts in dollars, as the member typed them. */
interface TypedAmounts {
  /**
   * Undefined until the member has entered something.
   */
  firstAmount?: string;
  secondAmount?: string;
}

/** Form to verify an external account by the amounts of two small deposits from the bank. */
export function MicroDepositVerification({ account }: { account: Account }) {
  const [typed, setTyped] = useState<TypedAmounts>({});
  const { throwToast } = useToasts();
  const { t } = useL10n();
  const verify = useVerifyAccount(account.id);
  // No second argument here, unlike on the details screen: the form is part of a list, so there is
  // no screen to leave.
  const unlink = useUnlinkExternalAccount(account.id);

  // With the same id, the success toast replaces an earlier error toast.
  const uniqueId = `verification of ${account.id}`;

  // Returns a promise instead of calling a callback, so its rejection is what tells the form about
  // a failure.
  const onVerify = async () => {
    Keyboard.dismiss();
    try {
      // Waiting here matters: without it, the success toast would appear before the reply and a
      // failure would bypass the catch block.
      await verify(typed.firstAmount, typed.secondAmount);
      const message = t('micro-deposits-toast-success', 'External account verified.');
      throwToast({ kind: 'success', message, uniqueId });
    } catch (error) {
      // An ended session says nothing about the amounts, so it gets no toast about a failed
      // verification.
      if (!(error instanceof SessionEndedError)) {
        const message = t('micro-deposits-toast-error', 'Error verifying external account.');
        throwToast({ kind: 'error', message, uniqueId });
      }
      // Thrown again in both cases. Otherwise the form would take the submission for a success and
      // couldn't show the server's errors at its fields.
      throw error;
    }
  };
  // "000123456789" gives "6789", and a number with fewer than four digits is kept whole. The
  // fallback keeps "undefined" out of the sentence below.
  const lastFourDigits = account.number?.slice(-4) ?? '';
  return (
    <Form
      data={typed}
      onChange={(patch) => setTyped((known) => ({ ...known, ...patch }))}
      actions={[
        {
          label: t('account-management-button-unlink', 'Unlink'),
          type: 'warning',
          noValidation: true,
          onSubmit: unlink,
        },
        { label: t('micro-deposits-button-verify', 'Verify'), onSubmit: onVerify },
      ]}
      style={styles.form}
    >
      <TextComponent p2 style={styles.text}>
        {t(
          'micro-deposits-description-find',
          `Please check your bank account ending in ${lastFourDigits} for two deposits that have "ACCTVERIFY" in the descriptions.`,
          { lastFourDigits },
        )}
      </TextComponent>
      <InputMasked
        {...bindField('firstAmount', { label: t('micro-deposits-label-first-amount', 'First amount') })}
        type="currency"
        testID="input-first-amount"
      />
      <InputMasked
        {...bindField('secondAmount', { label: t('micro-deposits-label-second-amount', 'Second amount') })}
        type="currency"
        testID="input-second-amount"
      />
      <TextComponent p2 style={styles.text}>
        {t(
          'micro-deposits-description-wait',
          'These deposits should arrive on the next business day, but may take up to 3 business days. You will have a limited number of attempts to enter these amounts.',
        )}
      </TextComponent>
      {/* The form shows server errors about both amounts here. */}
      <View {...bindField('amounts', { validate: () => undefined })} />
    </Form>
  );
}

/**
 * The margins separate the form from the account's name above it and the texts from the inputs.
 */
const styles = StyleSheet.create({ form: { marginTop: 12 }, text: { marginBottom: 12 } });
