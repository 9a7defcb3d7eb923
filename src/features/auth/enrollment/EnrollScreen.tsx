/*
 * Lets a new member enroll, and afterwards shows the login that completes the account.
 * `useEnrollContainer` holds the typed data and decides which optional questions are asked, while
 * this screen lays out the fields. `Form` takes the data and reports changes, and `bindField` ties
 * an input to a property of it by name. As soon as the container returns `enrolled`, the form
 * gives way to `LoginNewUser`.
 */
import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { Localized, useL10n } from '@/l10n';
import { bindField, Form } from '@/ui/boundForm';
import { Icon } from '@/ui/icon/Icon';
import { InputMasked } from '@/ui/inputs/InputMasked';
import { MultipleSelectList } from '@/ui/inputs/pickers/MultipleSelectList';
import { VInputPassword } from '@/ui/inputs/VInputPassword';
import { VTextInput } from '@/ui/inputs/VTextInput';
import { FormScreen } from '@/ui/screens/FormScreen';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { type EnrollForm, hasUsernames, validateEmailConfirm } from './enrollmentForm';
import { LoginNewUser } from './LoginNewUser';
import { useEnrollContainer } from './useEnrollContainer';

/**
 * The route takes no parameters, so whatever the form needs has to come from the container.
 */
declare module '@/hooks/navigation/routes' {
  interface ScreenParameters {
    Enroll: undefined;
  }
}

export function EnrollScreen() {
  const { t } = useL10n();
  // `form` is the single source of the typed values: `change` receives the edits, and the fields
  // below depend on it. The business tax id, for example, appears when `userCategory` becomes
  // 'business' and disappears when the member switches to 'personal'.
  const { form, change, enrolled, asksForCategory, asksForAccount, openTerms, submit } = useEnrollContainer();
  // This return comes after all hooks of the component, so their order stays the same when the
  // screen changes from the form to the login. `enrolled` is passed on whole, as the props of
  // `LoginNewUser`.
  if (enrolled) {
    return (
      <FormScreen>
        <View style={styles.heading}>
          <Icon icon="user" size={24} color={Colors.PRIMARY} />
          <TextComponent accessibilityRole="header" h3 black>
            {t('enroll-title-finalize', 'Finalize Your Account')}
          </TextComponent>
        </View>
        <LoginNewUser {...enrolled} />
      </FormScreen>
    );
  }
  // The sentence about the terms exists twice: as a translation, in which `elems` supplies the
  // link, and as the English text inside. Both links need `onPress`, or the terms couldn't be
  // opened in one of the two cases. The link in `elems` has no text of its own, because its
  // wording belongs to the translated sentence.
  return (
    <FormScreen>
      <Localized id="enroll-description-terms" elems={{ terms: <TermsLink onPress={openTerms} /> }}>
        <TextComponent p1>
          By enrolling you acknowledge that you agree to the{' '}
          <TermsLink onPress={openTerms}>Terms of Service and Privacy Policy</TermsLink>.
        </TextComponent>
      </Localized>
      <Form
        data={form}
        onChange={change}
        actions={{ label: t('enroll-button-submit', 'Enroll Now'), onSubmit: submit }}
        style={styles.form}
      >
        {asksForCategory && (
          <MultipleSelectList
            {...bindField('userCategory', {
              label: t('enroll-label-category', 'Enter Account Type'),
              // Yields false once a type is chosen and the error text before that. With
              // 'personal', `!userCategory` is false and the text is not looked up.
              validate: ({ userCategory }: EnrollForm) =>
                !userCategory && t('enroll-error-category', 'Must select account type'),
            })}
            options={[
              { key: 'personal', title: t('enroll-label-personal', 'Personal') },
              { key: 'business', title: t('enroll-label-business', 'Business') },
            ]}
          />
        )}
        {asksForAccount && (
          <InputMasked
            {...bindField('primaryAccountNumber', {
              label: t('enroll-label-account-number', 'Primary Account Number'),
            })}
            type="memberNumber"
          />
        )}
        <InputMasked
          {...bindField('tin', { label: t('enroll-label-tin', 'Social Security or Tax Id Number') })}
          type="tin"
        />
        <InputMasked
          {...bindField('dob', { label: t('enroll-label-dob', 'Date of Birth') })}
          type="dob"
          placeholder={t('enroll-placeholder-dob', 'MM/DD/YYYY')}
        />
        {form.userCategory === 'business' && (
          <InputMasked
            {...bindField('ein', { label: t('enroll-label-ein', 'The Business Tax ID (EIN)') })}
            type="ein"
          />
        )}
        {hasUsernames && <VTextInput {...bindField('username', { label: t('enroll-label-username', 'Username') })} />}
        <VTextInput
          {...bindField('email', { label: t('enroll-label-email', 'Email Address') })}
          keyboardType="email-address"
        />
        <VTextInput
          {...bindField('emailConfirm', {
            label: t('enroll-label-confirm-email', 'Confirm Email Address'),
            // The validator is given all typed values and not just its own, since a repeated
            // address can only be judged next to the first one. The wrapper adds `t` for the error
            // text.
            validate: (typed: EnrollForm) => validateEmailConfirm(typed, t),
          })}
          keyboardType="email-address"
        />
        <VInputPassword
          {...bindField('password', { label: t('enroll-label-password', 'Create a Password') })}
          autoComplete="new-password"
        />
      </Form>
    </FormScreen>
  );
}

/**
 * The link is itself a text component, so that it can sit in the middle of a sentence and wrap
 * with it. `children` is optional in the props, which allows the use without a text in `elems`.
 */
function TermsLink({ children, onPress }: PropsWithChildren<{ onPress(): void }>) {
  return (
    <TextComponent p1 secondary accessibilityRole="link" style={styles.link} onPress={onPress}>
      {children}
    </TextComponent>
  );
}

/**
 * `form` sets the fields apart from the sentence about the terms, and `heading` puts the icon
 * beside the title of the final step.
 */
const styles = StyleSheet.create({
  link: { textDecorationLine: 'underline' },
  form: { marginTop: 20 },
  heading: { flexDirection: 'row', alignItems: 'center', gap: 12, marginBottom: 20 },
});
