/*
 * Shows the form components together with the pickers and lists that go into forms. One kind of
 * form hands its fields, submit handler and progress to a render function; the other takes data
 * from its parent, reports patches and binds inputs by name. Both submit to the same simulated
 * request, so their busy state can be watched without a server. The pickers and lists keep their
 * choices in local state.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { object } from 'yup';
import { type Account, useAccounts } from '@/library';
import { AddressForm } from '@/ui/addresses/AddressForm';
import { bindField, Form as OlderForm } from '@/ui/boundForm';
import { Button } from '@/ui/buttons/Button';
import { Form, validation } from '@/ui/forms';
import { AccountAccessList } from '@/ui/inputs/pickers/AccountAccessList';
import { AccountPicker } from '@/ui/inputs/pickers/AccountPicker';
import { Chevron } from '@/ui/inputs/pickers/Chevron';
import { MultipleSelectList } from '@/ui/inputs/pickers/MultipleSelectList';
import { PickerCollapsable, PickerItem } from '@/ui/inputs/pickers/PickerCollapsable';
import { VTextInput } from '@/ui/inputs/VTextInput';
import { KATextInput } from '@/ui/keyboard';
import { TextComponent } from '@/ui/text/TextComponent';
import { ComponentExample, Page } from '../ComponentExample';
import { Money } from './Money';

/**
 * The keys must be the same as those in BANK and the names of the Field elements, since the name
 * is what ties a value, its rule and its input together.
 */
const EMPTY_BANK = { name: '', routingNumber: '' };
/**
 * The zipCode is nine digits without a hyphen, 05401 followed by 1234.
 */
const ADDRESS = {
  streetAddress: '8 Sugarhouse Lane',
  streetAddress2: '',
  city: 'Maple River',
  state: 'VT',
  zipCode: '054011234',
  country: 'US',
};
/**
 * Uses the shared validation rules, so this example accepts and rejects the same routing numbers
 * as other forms built on them.
 */
const BANK = object({ name: validation.required, routingNumber: validation.numbers.routingNumber });

/** Simulates a request that takes 1.5 seconds. */
function send(): Promise<void> {
  // The promise never rejects, so a form that calls this always sees a successful request.
  return new Promise((resolve) => setTimeout(resolve, 1500));
}

/**
 * The render function receives everything that depends on the state of the form. Field passes its
 * binding to the input as props, and because they are spread last they win over props of the same
 * name written before them.
 */
function FormExample() {
  return (
    <Form initialValues={EMPTY_BANK} validationSchema={BANK} onSubmit={send}>
      {({ Field, handleSubmit, isSubmitting, SubmitErrorToast }) => (
        <View>
          <Field name="name">{(field) => <KATextInput label="Name of the bank" {...field} />}</Field>
          <Field name="routingNumber">
            {(field) => <KATextInput label="Bank’s routing number" keyboardType="number-pad" {...field} />}
          </Field>
          <Button label="Link the account" loading={isSubmitting} onPress={handleSubmit} />
          <SubmitErrorToast config={{ kind: 'error', message: 'Please check what you’ve entered.' }} />
        </View>
      )}
    </Form>
  );
}

function BoundFormExample() {
  // This component owns the data. There is no email key at first; it is added when the form
  // reports a patch for it.
  const [data, setData] = useState<object>({ firstName: 'Ada', cover: 500 });
  // A patch holds just the changed keys and is laid over the known data: { cover: 900 } turns {
  // firstName: 'Ada', cover: 500 } into { firstName: 'Ada', cover: 900 }. The error for email is
  // fixed and stays whatever is typed. The Delete action sets noValidation, unlike Save.
  return (
    <OlderForm
      data={data}
      onChange={(patch) => setData((known) => ({ ...known, ...patch }))}
      errors={{ email: 'Please enter an e-mail address' }}
      actions={[
        { label: 'Save', onSubmit: send },
        { label: 'Delete', type: 'warning', noValidation: true, onSubmit: send },
      ]}
    >
      <VTextInput {...bindField('firstName', { label: 'First name' })} />
      <VTextInput {...bindField('email', { label: 'E-mail' })} />
      <PickerCollapsable {...bindField('cover', { label: 'Overdraft cover' })}>
        <PickerItem label="$500.00" value={500} />
        <PickerItem label="$900.00" value={900} />
      </PickerCollapsable>
    </OlderForm>
  );
}

/** Form with a general error message and a warning from the server. */
function FormWithWarningsExample() {
  // Here errors is a single string, whereas BoundFormExample passes an object with one message per
  // field. The form has no fields and its data is constant, so it needs no onChange.
  return (
    <OlderForm
      data={{ ignoreWarnings: ['much'] }}
      errors="This is more than you usually send. Please make sure that you know the recipient."
      actions={{ label: 'Send', onSubmit: send }}
    />
  );
}

/**
 * The key is what the lists store as the choice; the title and description are for display.
 */
const TOPICS = [
  { key: 'deposits', title: 'Deposits', description: 'When money arrives' },
  { key: 'payments', title: 'Payments above $500.00' },
  { key: 'statements', title: 'Statements' },
];

function ListFieldsExample() {
  // With multiple set, the choice is a record from key to boolean, which may leave out keys such
  // as 'payments'. The second list holds a single key as a string instead.
  const [topics, setTopics] = useState<Readonly<Record<string, boolean>>>({ deposits: true });
  const [topic, setTopic] = useState('payments');
  return (
    <>
      <MultipleSelectList multiple options={TOPICS} data={topics} onChange={setTopics} />
      <MultipleSelectList iconRight options={TOPICS} data={topic} onChange={setTopic} />
    </>
  );
}

function Accounts() {
  // Takes at most three accounts, fewer if the user has fewer.
  const accounts = useAccounts().slice(0, 3);
  const [accountId, setAccountId] = useState<string | number>();
  // Stays undefined until the user changes the list, and meanwhile the list shows the accounts
  // above. After a change the stored list is used, even an empty one, because ?? falls back only
  // on null and undefined.
  const [accessible, setAccessible] = useState<readonly Account[]>();
  return (
    <>
      <AccountPicker label="Account" filter={() => true} selectedValue={accountId} onValueChange={setAccountId} />
      <AccountAccessList
        accessLevel="Viewer"
        header="Accounts to see"
        data={accessible ?? accounts}
        onChange={setAccessible}
      />
    </>
  );
}

/**
 * Money brings its own ComponentExample frames, so it stands directly in the page and isn't
 * wrapped in another one.
 */
export function Forms() {
  return (
    <Page>
      <ComponentExample name="Form, of the newer screens">
        <FormExample />
      </ComponentExample>
      <ComponentExample name="AddressForm">
        <AddressForm address={ADDRESS} onSubmit={send} />
      </ComponentExample>
      <ComponentExample name="Form, of the older screens">
        <BoundFormExample />
        <FormWithWarningsExample />
      </ComponentExample>
      <Money />
      <ComponentExample name="PickerCollapsable">
        <PickerCollapsable error label="With an error">
          <PickerItem label="Vermont" value="VT" />
        </PickerCollapsable>
        <PickerCollapsable disabled label="Disabled" selectedValue="VT">
          <PickerItem label="Vermont" value="VT" />
        </PickerCollapsable>
      </ComponentExample>
      <ComponentExample name="MultipleSelectList">
        <ListFieldsExample />
      </ComponentExample>
      <ComponentExample name="AccountPicker and AccountAccessList">
        <Accounts />
      </ComponentExample>
      <ComponentExample name="Chevron">
        <View style={styles.row}>
          <TextComponent shrink>A row that leads further</TextComponent>
          <Chevron />
        </View>
      </ComponentExample>
    </Page>
  );
}

/**
 * The free space goes between the text and the chevron, which pushes the chevron to the far edge.
 */
const styles = StyleSheet.create({ row: { flexDirection: 'row', justifyContent: 'space-between' } });
