/*
 * Shows the form for sending money to another member. It fetches the saved members, collects the
 * amount, accounts and memo, and hands valid values to `useReviewFriendPayment`, which opens the
 * review screen. No money is sent from here. The recipient is kept as an id only, and is checked
 * against the store when the form is validated.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { object } from 'yup';
import { IncompleteToast, Screen } from '@/features/transfers';
import { useListFriendsRequest } from '@/hooks/memberFriends/friendRequests';
import { useL10n } from '@/l10n';
import { zeroCents } from '@/library';
import { Button } from '@/ui/buttons/Button';
import { Form, validation } from '@/ui/forms';
import { INVISIBLE_SEPARATOR, SEPARATOR } from '@/ui/money/separators';
import { TransferAmountInput } from '@/ui/money/TransferAmountInput';
import { Memo, SelectInternalSourceAccount, useAccountValidation, useExistingChoiceValidation } from '@/ui/selectors';
import { SelectFriend } from './SelectFriend';
import { useReviewFriendPayment } from './useReviewFriendPayment';

/**
 * Merges this route into the shared map of screen parameters, so that navigation to it is
 * type-checked. `undefined` means that it takes no parameters.
 */
declare module '@/hooks/navigation/routes' {
  interface ScreenParameters {
    M2M: undefined;
  }
}

const INITIAL_VALUES = { amount: zeroCents, accountId: '', memberId: '', memo: '' };

/**
 * A hook and not a constant, because two of its rules come from hooks.
 */
function useSchema() {
  // The id must be a key of the saved members. After a refetch without the chosen member, the form
  // therefore rejects the old id instead of opening the review.
  return object({
    amount: validation.money.positiveAmount,
    accountId: useAccountValidation(),
    memberId: useExistingChoiceValidation(({ m2m }, id) => id in m2m.byId),
  });
}

/**
 * The limit is enforced by the input alone; the schema has no rule for the memo.
 */
const MAX_MEMO_LENGTH = 128;

/** The form for paying another member of the institution. */
export function M2MScreen() {
  const { t } = useL10n();
  const { send: fetchFriends } = useListFriendsRequest();
  const review = useReviewFriendPayment();
  const schema = useSchema();
  // Runs on opening, and again if `fetchFriends` changes its identity. React takes what an effect
  // returns as its cleanup, so `fetchFriends` may return only nothing or a function.
  useEffect(() => fetchFriends(), [fetchFriends]);
  return (
    <Screen title={t('transfer-title-send', 'How much would you like to send?')}>
      <Form initialValues={INITIAL_VALUES} validationSchema={schema} onSubmit={review}>
        {({ Field, setFieldValue, handleSubmit }) => (
          <>
            <Field name="amount">
              {(field) => (
                <TransferAmountInput {...field} setFieldValue={setFieldValue} containerStyle={styles.amount} />
              )}
            </Field>
            <Field name="accountId">{(field) => <SelectInternalSourceAccount {...field} />}</Field>
            {SEPARATOR}
            <Field name="memberId">{(field) => <SelectFriend {...field} />}</Field>
            {SEPARATOR}
            <Field name="memo">
              {(field) => (
                <Memo
                  title={t('form-memo-label', 'Memo')}
                  placeholder={t('form-optional-memo-placeholder', 'Optional')}
                  maxLength={MAX_MEMO_LENGTH}
                  {...field}
                />
              )}
            </Field>
            {INVISIBLE_SEPARATOR}
            <IncompleteToast />
            <View style={styles.bottom}>
              <Button label={t('transfer-button-review', 'Review')} testID="m2m-review-button" onPress={handleSubmit} />
            </View>
          </>
        )}
      </Form>
    </Screen>
  );
}

/**
 * The automatic margin pushes the button to the bottom if there is room to spare, and the padding
 * keeps a gap if there isn't.
 */
const styles = StyleSheet.create({
  amount: { marginBottom: 28 },
  bottom: { marginTop: 'auto', paddingTop: 32 },
});
