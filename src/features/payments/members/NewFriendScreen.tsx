/*
 * Shows the drawer form for saving another member as a recipient. Valid values are sent as they
 * are, and the reply's id goes to `choose`, which selects the new member in the form behind the
 * drawer. After a failure `onError` takes over, with the request for the saved members at hand,
 * since a lost reply leaves open whether the member was added.
 */
import { object } from 'yup';
import { logFirebaseEvent } from '@/analytics';
import { type NewFriend, useAddFriendRequest, useListFriendsRequest } from '@/hooks/memberFriends/friendRequests';
import { useL10n } from '@/l10n';
import { Button } from '@/ui/buttons/Button';
import type { DrawerScreenProps } from '@/ui/drawers';
import { Form, validation } from '@/ui/forms';
import { InputMasked, KEYBOARD_WITH_LETTERS } from '@/ui/inputs/InputMasked';
import { NameInput } from '@/ui/inputs/NameInput';
import { KATextInput } from '@/ui/keyboard';
import { FormScreen } from '@/ui/screens/FormScreen';
import { useHandleAddedReceiver } from '../useHandleAddedReceiver';

const EMPTY_FRIEND: NewFriend = { firstName: '', lastName: '', accountNumber: '', relationship: '' };

/**
 * The relationship is free text and only has to be filled in. The other three follow shared rules
 * for names and member numbers.
 */
const SCHEMA = object({
  firstName: validation.contact.firstName,
  lastName: validation.contact.lastName,
  accountNumber: validation.numbers.memberNumber,
  relationship: validation.required,
});

/** The form for saving another member of the institution as a recipient. */
export function NewFriendScreen({ emit, close }: DrawerScreenProps) {
  const { t } = useL10n();
  const { send, loading } = useAddFriendRequest();
  const { send: fetchFriends } = useListFriendsRequest();
  // The first text is for a definite failure. The second is for an unknown outcome, after which a
  // blind second attempt could add the member twice.
  const texts = {
    error: t('notify-add-member-failure', 'Could not add member'),
    unknown: t('notify-add-member-unknown', 'This member may have been added. Please check your members.'),
  };
  // With `fetchFriends` the helper can look for the new member in the bank's list. If the reply is
  // lost but the list contains them, they are selected as after a normal reply.
  const { choose, onError } = useHandleAddedReceiver({ emit, close }, texts, fetchFriends);
  // A rejected request leaves the form open with its values, so the member can correct one of them
  // and submit again.
  const add = (friend: NewFriend) =>
    send(friend, {
      onError,
      messaging: { toast: { success: t('notify-add-member-success', 'Member added') } },
      // The reply holds a list, of which the first entry is the new member. For an empty list
      // `added` is undefined and `choose` gets no id, so it must cope with that.
      onData: ({ member_friends: [added] }) => choose(added?.id),
      onSuccess: () => logFirebaseEvent('add_friend'),
    });
  return (
    <Form initialValues={EMPTY_FRIEND} validationSchema={SCHEMA} onSubmit={add}>
      {({ Field, handleSubmit }) => (
        <FormScreen
          footer={
            <Button
              label={t('form-add-member-submit', 'Add member')}
              loading={loading}
              centeredSpinner
              onPress={handleSubmit}
            />
          }
        >
          <Field name="firstName">
            {(field) => <NameInput label={t('member-first-name-label', 'First name')} autoFocus {...field} />}
          </Field>
          <Field name="lastName">
            {(field) => <NameInput label={t('member-last-name-label', 'Last name')} {...field} />}
          </Field>
          <Field name="accountNumber">
            {(field) => (
              <InputMasked
                type="accountNumber"
                renderTextInput={KATextInput}
                inputLabel={t('member-account-number-label', 'Account number')}
                keyboardType={KEYBOARD_WITH_LETTERS}
                {...field}
              />
            )}
          </Field>
          <Field name="relationship">
            {(field) => (
              <KATextInput label={t('member-relationship-label', 'Relationship (i.e. Landlord)')} {...field} />
            )}
          </Field>
        </FormScreen>
      )}
    </Form>
  );
}
