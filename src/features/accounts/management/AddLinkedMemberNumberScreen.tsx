/*
 * Collects the purpose, account number, tax ID and date of birth needed to link another member
 * number to the current login. The inputs are bound to the form by field name, and their changes
 * are merged into one state object. On submission that object goes to the linking hook together
 * with the callback that ends the submission. The names passed to `bindField` must therefore match
 * the keys of `MemberNumberForm`.
 */
import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect, useState } from 'react';
import { useL10n } from '@/l10n';
import { useUser } from '@/library';
import { bindField, Form } from '@/ui/boundForm';
import { InputMasked } from '@/ui/inputs/InputMasked';
import { MultipleSelectList } from '@/ui/inputs/pickers/MultipleSelectList';
import { FormScreen } from '@/ui/screens/FormScreen';
import { type MemberNumberForm, useLinkMemberNumber } from './useLinkMemberNumber';

declare module '@/hooks/navigation/routes' {
  interface ScreenParameters {
    MemberNumberAdd: undefined;
  }
}

/** Form to link another member number of this institution, with proof of its ownership. */
export function AddLinkedMemberNumberScreen() {
  const { t } = useL10n();
  const { setOptions } = useNavigation();
  // Starts empty, so no purpose is preselected. Each change is merged into the latest state, which
  // preserves the other fields.
  const [form, setForm] = useState<MemberNumberForm>({});
  const link = useLinkMemberNumber();
  // The fallback keeps the word "undefined" out of the button's label while no user is available.
  const username = useUser()?.username ?? '';
  // The titles are translated, but the keys are fixed values and must not depend on the language.
  const purposes = [
    { key: 'personal', title: t('linked-accounts-radio-option-account-purpose-personal', 'Personal') },
    { key: 'business', title: t('linked-accounts-radio-option-account-purpose-business', 'Business') },
  ];
  const headerTitle = t('screen-title-add-linked-member-number', 'Link account number');
  useLayoutEffect(() => setOptions({ headerTitle }), [setOptions, headerTitle]);
  return (
    <FormScreen keyboardShouldPersistTaps="handled">
      <Form
        data={form}
        onChange={(patch: MemberNumberForm) => setForm((known) => ({ ...known, ...patch }))}
        actions={{
          label: t('member-number-button-link', `Link account to ${username}`, { username }),
          // Passes on the callback, so the linking hook is responsible for ending the submission.
          onSubmit: (endSubmission) => link(form, endSubmission),
        }}
      >
        <MultipleSelectList
          {...bindField('userCategory', {
            label: t('member-number-label-purpose', 'Select account purpose'),
            // Gives the message if no purpose is chosen and false otherwise: an empty form yields
            // the error text, "business" yields false.
            validate: ({ userCategory }: MemberNumberForm) =>
              !userCategory && t('member-number-error-purpose', 'Must select account purpose'),
          })}
          options={purposes}
        />
        <InputMasked
          {...bindField('primaryAccountNumber', {
            label: t('member-number-label-account-number', 'Account number to be linked'),
          })}
          type="memberNumber"
        />
        <InputMasked
          {...bindField('ssn', { label: t('member-number-label-tax-id', 'Your Social Security or Tax ID Number') })}
          type="tin"
        />
        <InputMasked
          {...bindField('dateOfBirth', { label: t('member-number-label-date-of-birth', 'Your date of birth') })}
          type="dob"
          placeholder={t('member-number-placeholder-date-of-birth', 'MM/DD/YYYY')}
        />
      </Form>
    </FormScreen>
  );
}
