import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect, useState } from 'react';
import { useL10n } from '@/l10n';
import { useUser } from '@/library';
import { bindField, Form } from '@/ui/boundForm';
import { InputMasked } from '@/ui/inputs/InputMasked';
import { MultipleSelectList } from '@/ui/inputs/pickers/MultipleSelectList';
import { VTextInput } from '@/ui/inputs/VTextInput';
import { FormScreen } from '@/ui/screens/FormScreen';
import { type MemberNumberForm, useLinkMemberNumber } from './useLinkMemberNumber';

declare module '@/hooks/navigation/routes' {
  interface ScreenParameters {
    MemberNumberAdd: undefined;
  }
}

const PURPOSES = [
  { key: 'personal', title: 'Personal' },
  { key: 'business', title: 'Business' },
];

/** Asks for what proves that a further account at this institution is the member's. */
export function AddLinkedMemberNumberScreen() {
  const { t } = useL10n();
  const { setOptions } = useNavigation();
  const [form, setForm] = useState<MemberNumberForm>({});
  const link = useLinkMemberNumber();
  const username = useUser()?.username ?? '';
  const headerTitle = t('screen-title-add-linked-member-number', 'Link account number');
  useLayoutEffect(() => setOptions({ headerTitle }), [setOptions, headerTitle]);
  return (
    <FormScreen keyboardShouldPersistTaps="handled">
      <Form
        data={form}
        onChange={(patch: MemberNumberForm) => setForm((known) => ({ ...known, ...patch }))}
        actions={{ label: `Link account to ${username}`, onSubmit: (endSubmission) => link(form, endSubmission) }}
      >
        <MultipleSelectList
          {...bindField('userCategory', {
            label: 'Select account purpose',
            validate: ({ userCategory }: MemberNumberForm) => !userCategory && 'Must select account purpose',
          })}
          options={PURPOSES}
        />
        <VTextInput
          {...bindField('primaryAccountNumber', { label: 'Account number to be linked' })}
          keyboardType="numeric"
        />
        <InputMasked {...bindField('ssn', { label: 'Your Social Security or Tax ID Number' })} type="tin" />
        <InputMasked
          {...bindField('dateOfBirth', { label: 'Your date of birth' })}
          type="dob"
          placeholder="MM/DD/YYYY"
        />
      </Form>
    </FormScreen>
  );
}
