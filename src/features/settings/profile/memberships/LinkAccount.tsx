/*
 * Shows a form that asks for an account number, a tax id and a date of birth, and sends them as a
 * request to link that account. The form holds the typed values and checks them against the
 * schema, then the submit handler reshapes them for the request. The drawer's `close` is handed on
 * together with the request's promise, so the outcome of the request decides whether the form
 * disappears. The same request hook supplies the loading state of the footer button.
 */
import { StyleSheet } from 'react-native';
import { mixed, object } from 'yup';
import { logFirebaseEvent } from '@/analytics';
import { useLinkAccount } from '@/hooks/memberships/membershipRequests';
import { useL10n } from '@/l10n';
import { Button } from '@/ui/buttons/Button';
import { type DrawerScreenProps, days } from '@/ui/drawers';
import { Form, validation } from '@/ui/forms';
import { InputMasked } from '@/ui/inputs/InputMasked';
import { KATextInput } from '@/ui/keyboard';
import { FormScreen } from '@/ui/screens/FormScreen';
import { TextComponent } from '@/ui/text/TextComponent';
import { closeUnlessRejected } from '../closeUnlessRejected';

/**
 * The keys must match the `name` of each field below as well as the keys of the initial values and
 * the schema, because the form connects them by name.
 */
interface LinkForm {
  accountNumber: string;
  /**
   * Holds a social security number or an ITIN, since the one input accepts either.
   */
  ssn: string;
  /** An empty string until the date is complete. */
  dob: Date | '';
}

/**
 * Kept outside the component, so every render passes the same object to the form.
 */
const EMPTY: LinkForm = { accountNumber: '', ssn: '', dob: '' };

const SCHEMA = object({
  accountNumber: validation.required,
  ssn: validation.required,
  dob: mixed().required('Required'),
});

/** The form for linking another membership of the same person to this profile. */
export function LinkAccount({ close }: DrawerScreenProps) {
  const { t } = useL10n();
  const { sendAsync: linkAccount, loading } = useLinkAccount();
  const link = ({ accountNumber, ssn, dob }: LinkForm) => {
    // The form holds the date as a `Date`, while the request takes the result of `toDateString`.
    const dateOfBirth = days.toDateString(dob);
    // The helper waits for the request and then closes the drawer on success or when the outcome
    // is unknown. After an error response it returns without closing, so the typed values stay. It
    // catches the request's rejection, so the form doesn't see it.
    return closeUnlessRejected(linkAccount({ accountNumber, ssn, dateOfBirth, userCategory: 'personal' }), close);
  };
  return (
    <Form initialValues={EMPTY} validationSchema={SCHEMA} onSubmit={link}>
      {({ Field, handleSubmit }) => (
        <FormScreen
          footer={
            <Button
              label={t('edit-profile-drawer-button-label-link-account', 'Link account')}
              accessibilityLabel={t(
                'edit-profile-drawer-button-label-verbose-link-account',
                'Tap to link this account',
              )}
              accessibilityHint={t('edit-profile-drawer-button-hint-link-account', 'Tap to link this account')}
              loading={loading}
              centeredSpinner
              onPress={() => {
                // Logged before the form is submitted, so the event counts taps on the button and
                // not accounts that were linked.
                logFirebaseEvent('link_account');
                handleSubmit();
              }}
            />
          }
        >
          <TextComponent p1 style={styles.description}>
            {t('edit-profile-description-membership', "Enter your information below and we'll link your account.")}
          </TextComponent>
          <Field name="accountNumber">
            {(field) => (
              <InputMasked
                type="memberNumber"
                keyboardType="default"
                renderTextInput={KATextInput}
                inputLabel={t('edit-profile-input-placeholder-account', 'Account number')}
                {...field}
              />
            )}
          </Field>
          <Field name="ssn">
            {(field) => (
              <InputMasked
                type="tin"
                renderTextInput={KATextInput}
                inputLabel={t('edit-profile-input-placeholder-ssn-itin', 'Social security number/ITIN')}
                {...field}
              />
            )}
          </Field>
          <Field name="dob">
            {(field) => (
              <InputMasked
                type="dob"
                renderTextInput={KATextInput}
                inputLabel={t('edit-profile-input-placeholder-dob', 'Date of birth')}
                {...field}
              />
            )}
          </Field>
        </FormScreen>
      )}
    </Form>
  );
}

const styles = StyleSheet.create({ description: { marginBottom: 20 } });
