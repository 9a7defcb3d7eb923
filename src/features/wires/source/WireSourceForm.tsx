/*
 * Collects the amount, source account, memo and, depending on the settings, a saved recipient and
 * a wire reason. The same conditions decide which of the optional selectors are shown and which
 * are required, so a hidden selector can't block the submit. On submit the name of the account is
 * added to the values and the result goes to the calling screen. That screen either opens the
 * review or continues with the recipient form.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { object } from 'yup';
import { LimitsAndDisclosuresLink } from '@/features/transfers';
import { useL10n } from '@/l10n';
import { entities, modules, useFeature, zeroCents } from '@/library';
import { Button } from '@/ui/buttons/Button';
import { Form, validation } from '@/ui/forms';
import { INVISIBLE_SEPARATOR, SEPARATOR } from '@/ui/money/separators';
import { TransferAmountInput } from '@/ui/money/TransferAmountInput';
import {
  Memo,
  SelectInternalSourceAccount,
  useAccountValidation,
  useExistingChoiceValidation,
  useGetAccountName,
  WireReasonSelector,
} from '@/ui/selectors';
import { SelectWireRecipient } from '../recipients/SelectWireRecipient';

/**
 * A value whose selector is hidden keeps its empty string, so the submitted object has the same
 * keys in both modes.
 */
const EMPTY_SOURCE = { amount: zeroCents, accountId: '', wireRecipientId: '', memo: '', wireReason: '' };

/** The form values, and the displayed name of the account. */
export type FilledWireSource = typeof EMPTY_SOURCE & { displayAccount: string };

const MAX_MEMO_LENGTH = 140;

/**
 * Builds the rules from the two flags and the institution's memo setting. The hooks inside run on
 * every render, whatever the flags are, because their order must not change.
 */
function useWireSourceSchema(hasRecipient: boolean, needsReason: boolean) {
  const hasMemo = !useFeature().featureEnabled('transfers_disable_all_memos');
  // Checks the chosen id against the store, so an id whose record is no longer there is rejected
  // even though it isn't empty.
  const recipient = useExistingChoiceValidation(
    (state, id) => entities.wires.selectOneWireRecipient(state, id) !== undefined,
  );
  // If memos are enabled, the memo is mandatory: an empty one fails, 140 characters pass and 141
  // don't.
  return object({
    amount: validation.money.positiveAmount,
    accountId: useAccountValidation(),
    wireRecipientId: hasRecipient ? recipient : validation.notRequired,
    memo: hasMemo
      ? validation.required.max(MAX_MEMO_LENGTH, `Limit is ${MAX_MEMO_LENGTH} characters`)
      : validation.notRequired,
    wireReason: needsReason ? validation.required : validation.notRequired,
  });
}

interface WireSourceFormProps {
  /** If false, the member enters the recipient's details on the next screen. */
  isSaveWireRecipientsEnabled: boolean;
  /**
   * Called with the form values and the account's name. The caller decides where to go next.
   */
  onSubmit(wire: FilledWireSource): unknown;
  /**
   * Shows the button as loading, for instance during a re-authentication started by the caller.
   */
  isSubmitting?: boolean;
}

export function WireSourceForm({ isSaveWireRecipientsEnabled, onSubmit, isSubmitting = false }: WireSourceFormProps) {
  const { t } = useL10n();
  // The recipient selector stays disabled while the list is loading, so the member doesn't choose
  // from an incomplete one.
  const { send: fetchRecipients, loading: isFetchingRecipients } = entities.wires.useFetchWireRecipients();
  const nameAccount = useGetAccountName();
  const reasons = modules.wireTemplates.useWireReasons();
  // A reason can't be required if the institution has configured no reasons.
  const needsReason = useFeature().featureEnabled('wire_reason_required') && reasons.length > 0;
  const reasonLabel = t('wire-label-reason', 'Wire reason');
  const schema = useWireSourceSchema(isSaveWireRecipientsEnabled, needsReason);
  // Loads the recipients on mount, and again if fetchRecipients changes identity. React takes the
  // return value of fetchRecipients as the cleanup of the effect, so adding braces without a
  // return would change the behavior.
  useEffect(() => fetchRecipients(), [fetchRecipients]);
  // The form stores just the account's id, so its name is resolved at submit time for the review.
  // The recipient flag also switches the button's label and testID, because the next step is the
  // review in one mode and the recipient form in the other.
  return (
    <Form
      initialValues={EMPTY_SOURCE}
      validationSchema={schema}
      onSubmit={(values) => onSubmit({ ...values, displayAccount: nameAccount(values.accountId) })}
    >
      {({ Field, setFieldValue, handleSubmit, SubmitErrorToast }) => (
        <>
          <Field name="amount">
            {(field) => <TransferAmountInput {...field} setFieldValue={setFieldValue} containerStyle={styles.amount} />}
          </Field>
          <Field name="accountId">{(field) => <SelectInternalSourceAccount {...field} />}</Field>
          {SEPARATOR}
          {isSaveWireRecipientsEnabled && (
            <>
              <Field name="wireRecipientId">
                {(field) => <SelectWireRecipient {...field} disabled={isFetchingRecipients} />}
              </Field>
              {SEPARATOR}
            </>
          )}
          {needsReason && (
            <>
              <Field name="wireReason">
                {(field) => (
                  <WireReasonSelector label={reasonLabel} placeholder={reasonLabel} wireReasons={reasons} {...field} />
                )}
              </Field>
              {SEPARATOR}
            </>
          )}
          <Field name="memo">
            {(field) => (
              <Memo
                title={t('form-required-memo-label', 'Memo')}
                placeholder={t('form-required-memo-placeholder', 'Write a memo')}
                maxLength={MAX_MEMO_LENGTH}
                {...field}
              />
            )}
          </Field>
          {INVISIBLE_SEPARATOR}
          <LimitsAndDisclosuresLink limitGroup="wire" />
          <SubmitErrorToast
            config={{
              kind: 'error',
              message: t('wire-error-incomplete', 'Please check that you’ve entered all the information to proceed.'),
            }}
          />
          <View style={styles.bottom}>
            <Button
              label={
                isSaveWireRecipientsEnabled ? t('wire-button-review', 'Review') : t('wire-button-continue', 'Continue')
              }
              testID={isSaveWireRecipientsEnabled ? 'wire-review-button' : 'wire-continue-button'}
              loading={isSubmitting}
              centeredSpinner
              onPress={handleSubmit}
            />
          </View>
        </>
      )}
    </Form>
  );
}

/**
 * The automatic top margin takes up the free height and pushes the button to the bottom. Once the
 * content fills the screen that margin shrinks to nothing, and the padding still keeps 32 between
 * the button and the fields.
 */
const styles = StyleSheet.create({
  amount: { marginBottom: 28 },
  bottom: { marginTop: 'auto', paddingTop: 32 },
});
