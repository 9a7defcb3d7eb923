/*
 * Verifies an external account by two deposit amounts, with an option to unlink it. The inputs
 * fill local state; on submission both amounts are converted and sent as one array through the
 * `verifyAccount` thunk. Success leads to a toast. A failure is passed on to the form, usually
 * after a toast of its own.
 */
import { useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { useThunkCallback } from '@/hooks/useThunkCallback';
import { useToasts } from '@/hooks/useToasts';
import { type Account, utils } from '@/library';
import { verifyAccount } from '@/store/thunks';
import { LateReplyError } from '@/store/thunks/sendSigned';
import { bindField, Form } from '@/ui/boundForm';
import { InputMasked } from '@/ui/inputs/InputMasked';
import { TextComponent } from '@/ui/text/TextComponent';
import { useUnlinkExternalAccount } from './useUnlinkExternalAccount';

/** In dollars, as the inputs give them. */
interface TypedAmounts {
  /**
   * Missing until the input reports a first change, hence the fallback during conversion.
   */
  firstAmount?: string;
  secondAmount?: string;
}

/** Asks for the two small amounts that the bank sent to an account elsewhere, which prove that it is the member's. */
export function MicroDeposits({ account }: { account: Account }) {
  // Changes arrive as patches and are merged into the latest state, so entering the second amount
  // doesn't discard the first.
  const [typed, setTyped] = useState<TypedAmounts>({});
  const { throwToast } = useToasts();
  // Wraps the thunk so that it can be called and awaited like a plain function.
  const verify = useThunkCallback(verifyAccount);
  const unlink = useUnlinkExternalAccount(account.id);

  // The form waits for this promise: fulfilment means success, rejection means failure.
  const onVerify = async () => {
    Keyboard.dismiss();
    // Both amounts go through the same conversion and keep their order, first before second. An
    // amount that wasn't entered is converted from an empty string, so the array has two elements
    // in any case.
    const amounts = [typed.firstAmount, typed.secondAmount].map((amount) => utils.zeroDecimalAmount(amount ?? ''));
    try {
      await verify(account.id, { amounts });
      throwToast({ kind: 'success', message: 'External account verified.' });
    } catch (error) {
      // A `LateReplyError` is kept from the member, as no toast is shown for it. Other errors
      // produce the general message.
      if (!(error instanceof LateReplyError)) {
        throwToast({ kind: 'error', message: 'Error verifying external account.' });
      }
      // Stands outside the condition, so the form also learns of failures that had no toast.
      // Swallowing the error here would make the submission look successful.
      throw error;
    }
  };
  return (
    <Form
      data={typed}
      onChange={(patch) => setTyped((known) => ({ ...known, ...patch }))}
      actions={[
        { label: 'Unlink', type: 'warning', noValidation: true, onSubmit: unlink },
        { label: 'Verify', onSubmit: onVerify },
      ]}
      style={styles.form}
    >
      <TextComponent p2 style={styles.text}>
        {`Please check your bank account ending in ${account.number?.slice(-4)} for two deposits that have "ACCTVERIFY" in the descriptions.`}
      </TextComponent>
      <InputMasked
        {...bindField('firstAmount', { label: 'First amount' })}
        type="currency"
        testID="input-first-amount"
      />
      <InputMasked
        {...bindField('secondAmount', { label: 'Second amount' })}
        type="currency"
        testID="input-second-amount"
      />
      <TextComponent p2 style={styles.text}>
        These deposits should arrive on the next business day, but may take up to 3 business days. You will have a
        limited number of attempts to enter these amounts.
      </TextComponent>
      {/* Here stands what the bank says of both amounts together. */}
      <View {...bindField('amounts', { validate: () => undefined })} />
    </Form>
  );
}

/**
 * Both texts share one style, whose lower margin sets them off from what follows.
 */
const styles = StyleSheet.create({ form: { marginTop: 12 }, text: { marginBottom: 12 } });
