import { StyleSheet, View } from 'react-native';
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

declare module '@/hooks/navigation/routes' {
  interface ScreenParameters {
    Enroll: undefined;
  }
}

const CATEGORIES = [
  { key: 'personal', title: 'Personal' },
  { key: 'business', title: 'Business' },
];

/** A member of the institution creates their access to online banking. */
export function EnrollScreen() {
  const { form, change, isComplete, asksForCategory, asksForAccount, openTerms, submit } = useEnrollContainer();
  if (isComplete) {
    return (
      <FormScreen>
        <View style={styles.heading}>
          <Icon icon="user" size={24} color={Colors.PRIMARY} />
          <TextComponent accessibilityRole="header" h3 black>
            Finalize Your Account
          </TextComponent>
        </View>
        <LoginNewUser login={(form.username || form.email || '').trim()} password={form.password ?? ''} />
      </FormScreen>
    );
  }
  return (
    <FormScreen>
      <TextComponent p1>
        By enrolling you acknowledge that you agree to the{' '}
        <TextComponent p1 secondary accessibilityRole="link" onPress={openTerms}>
          Terms of Service and Privacy Policy
        </TextComponent>
        .
      </TextComponent>
      <Form data={form} onChange={change} actions={{ label: 'Enroll Now', onSubmit: submit }} style={styles.form}>
        {asksForCategory && (
          <MultipleSelectList
            {...bindField('userCategory', {
              label: 'Enter Account Type',
              validate: ({ userCategory }: EnrollForm) => !userCategory && 'Must select account type',
            })}
            options={CATEGORIES}
          />
        )}
        {asksForAccount && (
          <VTextInput
            {...bindField('primaryAccountNumber', { label: 'Primary Account Number' })}
            keyboardType="numeric"
          />
        )}
        <InputMasked {...bindField('tin', { label: 'Social Security or Tax Id Number' })} type="tin" />
        <InputMasked {...bindField('dob', { label: 'Date of Birth' })} type="dob" placeholder="MM/DD/YYYY" />
        {form.userCategory === 'business' && (
          <InputMasked {...bindField('ein', { label: 'The Business Tax ID (EIN)' })} type="ein" />
        )}
        {hasUsernames && <VTextInput {...bindField('username', { label: 'Username' })} />}
        <VTextInput {...bindField('email', { label: 'Email Address' })} keyboardType="email-address" />
        <VTextInput
          {...bindField('emailConfirm', { label: 'Confirm Email Address', validate: validateEmailConfirm })}
          keyboardType="email-address"
        />
        <VInputPassword {...bindField('password', { label: 'Create a Password' })} autoComplete="new-password" />
      </Form>
    </FormScreen>
  );
}

const styles = StyleSheet.create({
  form: { marginTop: 20 },
  heading: { flexDirection: 'row', alignItems: 'center', gap: 12, marginBottom: 20 },
});
