/*
 * Exercises the bound form through what a member does and sees: typing, pressing buttons, Return
 * and the texts that follow. `Owner` plays the parent that stores the values, merges each patch
 * and mirrors its state in the module variable `data`, which the tests read after an interaction.
 * `refuse` builds the error responses with which a submission fails. Because `data` outlives a
 * test, each test has to render `Owner` before it reads the variable.
 */
import { act, fireEvent, screen, userEvent } from '@testing-library/react-native';
import { useState } from 'react';
import { View } from 'react-native';
import { renderInApp } from 'testing/renderApp';
import { inEachTimeZone } from 'testing/timeZones';
import { ResponseError } from '@/library';
import { Button } from '@/ui/buttons/Button';
import { FloatingLabelInput } from '@/ui/inputs/FloatingLabelInput';
import { InputMasked } from '@/ui/inputs/InputMasked';
import { setInputKind } from '@/ui/inputs/inputKind';
import { PickerCollapsable, PickerItem } from '@/ui/inputs/pickers/PickerCollapsable';
import { VTextInput } from '@/ui/inputs/VTextInput';
import { bindField, Form, type FormAction, type SubmitCallback } from '.';
import type { FormProps } from './Form';

/**
 * The form falls back to this text when there are errors by field but no message for the form as a
 * whole.
 */
const BLOCK = 'There was an error with one of the values entered above. Please correct the error and try again.';
const REQUIRED = 'Must be filled in';

/**
 * Assigned while `Owner` renders, so it holds the values of the latest render, and a read has to
 * follow an awaited interaction.
 */
let data: Record<string, unknown>;

function Owner({ initial = {}, ...props }: FormProps & { initial?: object }) {
  const [values, setValues] = useState<Record<string, unknown>>({ ...initial });
  data = values;
  // `data` and `onChange` come after the spread props and so win over them. The updater function
  // merges into the latest state, so two patches sent before the next render don't overwrite each
  // other.
  return <Form {...props} data={values} onChange={(patch) => setValues((known) => ({ ...known, ...patch }))} />;
}

function refuse(body: unknown, status = 400): ResponseError {
  // A string is used as it is, so `'<html>'` reaches the parser as text that isn't JSON. Other
  // bodies are serialized.
  const bodyString = typeof body === 'string' ? body : JSON.stringify(body);
  return new ResponseError('refused', { status, url: '', headers: {}, bodyString, json: async () => body });
}

const press = (name: string) => userEvent.press(screen.getByRole('button', { name }));

/**
 * The inputs sit at different depths inside plain views, so the tests that use them also cover the
 * search for nested bound elements.
 */
const NAMES = (
  <View>
    <VTextInput {...bindField('firstName', { label: 'First name' })} />
    <View>
      <FloatingLabelInput {...bindField('lastName', { label: 'Last name' })} />
    </View>
  </View>
);

test('a form with an empty field is not submitted, and a double tap submits a complete form once', async () => {
  const callbacks: SubmitCallback[] = [];
  const onSubmit = jest.fn((submitCallback: SubmitCallback) => callbacks.push(submitCallback));
  await renderInApp(
    <Owner actions={{ label: 'Save', onSubmit }} submitClear>
      {NAMES}
      <VTextInput {...bindField('town')} label="Town" />
    </Owner>,
  );
  await userEvent.type(screen.getByLabelText('First name'), 'Ada');
  await userEvent.type(screen.getByLabelText('Town'), 'Burlington');
  await press('Save');
  // First name and town are filled in, so just the last name is reported.
  expect(screen.getAllByText(REQUIRED)).toHaveLength(1);
  expect(screen.getByText(BLOCK)).toBeOnTheScreen();

  await userEvent.type(screen.getByLabelText('Last name'), 'Lindqvist');
  // Both calls below use the handler of the same render. A button that is disabled by the next
  // render would come too late to stop the second call, so the form itself has to ignore it.
  const { onClick } = screen.getByRole('button', { name: 'Save' }).props;
  await act(async () => {
    onClick({ stopPropagation() {} });
    onClick({ stopPropagation() {} });
  });
  expect(onSubmit).toHaveBeenCalledTimes(1);
  expect(screen.queryByText(BLOCK)).toBeNull();
  // `onSubmit` has returned, but its callback hasn't been called yet, so the submission still
  // counts as running.
  expect(screen.getByRole('button', { name: 'Save' })).toBeDisabled();
  await act(async () => callbacks[0]?.());
  // Clearing reaches the fields of the form's direct children: `town` becomes null, while the two
  // names sit inside a `View` and keep their values.
  expect(data).toEqual({ firstName: 'Ada', lastName: 'Lindqvist', town: null });
  expect(screen.getByLabelText('Town')).toHaveDisplayValue('');
});

// Each row holds the end of the test's name, the reason with which `onSubmit` rejects, and the
// texts that must appear. An error for `first_name` shows up at the field `firstName` because the
// parser adds the camel-case name. `BLOCK` is expected beside it since that response has no
// `non_field_errors`.
test.each<[string, unknown, string[]]>([
  ['the message of the error response', refuse({ message: 'Not today.' }), ['Not today.']],
  [
    'the messages by field below their fields',
    refuse({ message: { first_name: ['Too short', 'Too plain'] } }),
    ['Too short, Too plain', BLOCK],
  ],
  [
    'the `non_field_errors` below the form',
    refuse({ message: { last_name: 'No', non_field_errors: ['Who?'] } }),
    ['No', 'Who?'],
  ],
  [
    'the messages for members without the stack trace beside them',
    refuse({ message: { last_name: ['Too short', 'KeyError: "Bob"'] } }),
    ['Too short'],
  ],
  [
    'the description of a coded error',
    refuse({ errors: [{ code: 'closed', description: 'It is closed.' }] }),
    ['It is closed.'],
  ],
  ['a general error for an HTML response', refuse('<html>'), ['An error has occurred, try again later']],
  [
    'a general error for a message that only names the status code',
    refuse({ message: 'Forbidden' }, 403),
    ['An error has occurred, try again later'],
  ],
  ['a general error after a network failure', new Error('offline'), ['An error has occurred, try again later']],
  [
    'a general error for a promise that rejects without a reason',
    undefined,
    ['An error has occurred, try again later'],
  ],
])('after a failed submission, the form shows %s', async (_name, error, texts) => {
  // Both names have initial values, so validation passes and the rejection is what the form
  // reports.
  const onSubmit = () => Promise.reject(error);
  await renderInApp(
    <Owner actions={{ label: 'Save', onSubmit }} initial={{ firstName: 'A', lastName: 'L' }}>
      {NAMES}
    </Owner>,
  );
  await press('Save');
  for (const text of texts) {
    expect(await screen.findByText(text)).toBeOnTheScreen();
  }
  // A failure has to end the loading state, or the member couldn't try again.
  expect(screen.getByRole('button', { name: 'Save' })).toBeEnabled();
});

test('an incomplete date shows "Please enter a valid date" instead of "Must be filled in"', async () => {
  await renderInApp(
    <Owner actions={{ label: 'Save', onSubmit: async () => {} }}>
      <InputMasked {...bindField('birthday', { label: 'Birthday' })} type="dob" />
    </Owner>,
  );
  await press('Save');
  expect(screen.getByText(REQUIRED)).toBeOnTheScreen();
  // The mask groups the digits in twos, so "151990" is displayed as 15/19/90.
  await userEvent.type(screen.getByLabelText('Birthday'), '151990');
  expect(screen.getByLabelText('Birthday')).toHaveDisplayValue('15/19/90');
  // The new message replaces the old one while typing, without another press of Save.
  expect(screen.getByText('Please enter a valid date')).toBeOnTheScreen();
  expect(screen.queryByText(REQUIRED)).toBeNull();
});

test('an error passed to `submitCallback` is still shown after the promise of `onSubmit` has resolved', async () => {
  // The callback reports the failure first, and the promise resolves after it. That late success
  // must not wipe the error.
  const onSubmit = async (submitCallback: SubmitCallback) => submitCallback(refuse({ message: 'Not today.' }));
  // `onMountSubmit` equals the label of the action, so the submission starts without a press.
  await renderInApp(<Owner actions={{ label: 'Save', onSubmit }} onMountSubmit="Save" />);
  expect(await screen.findByText('Not today.')).toBeOnTheScreen();
});

test('after a response with only warnings, the member can submit the form again and ignore the warnings', async () => {
  const sent: unknown[] = [];
  const onSubmit = async () => {
    // `data` is read at the time of the call, so the second submission sees the warnings that the
    // form has stored in between.
    sent.push(data.ignoreWarnings);
    if (!data.ignoreWarnings) {
      // The empty `errors` beside a filled `warnings` marks the response as only warned. With an
      // entry in `errors`, the form wouldn't offer to ignore the warnings.
      throw refuse({ message: 'That is a lot.', errors: [], warnings: ['a lot'] });
    }
  };
  await renderInApp(<Owner actions={{ label: 'Send', onSubmit }} />);
  await press('Send');
  // The label has changed because `ignoreWarnings` is now set in the form's data.
  await press('Ignore Warnings - Send');
  expect(sent).toEqual([undefined, ['a lot']]);
  expect(screen.queryByText('That is a lot.')).toBeNull();
});

describe('submitting with the keyboard', () => {
  // Presses Return in the last name and returns the mock, so that a test can count the
  // submissions. With `anchor`, a bound `View` follows the text inputs. Its validator returns
  // undefined, so the form stays valid and the mere presence of the element is what is tested.
  const renderNames = async (initial: object, anchor?: boolean) => {
    const action = { label: 'Save', onSubmit: jest.fn(async () => {}) } satisfies FormAction;
    await renderInApp(
      <Owner actions={[action]} initial={initial}>
        {NAMES}
        {anchor && <View {...bindField('account', { validate: () => undefined })} />}
      </Owner>,
    );
    await fireEvent(screen.getByLabelText('Last name'), 'submitEditing');
    return action.onSubmit;
  };

  test('Return in the last text input submits a valid form', async () => {
    expect(await renderNames({ firstName: 'Ada', lastName: 'L' })).toHaveBeenCalledTimes(1);
  });
  test('Return in the last text input neither submits an invalid form nor shows errors', async () => {
    // The first name is missing. The keyboard path checks validity before it submits, so the
    // submission that would display errors never starts.
    expect(await renderNames({ lastName: 'L' })).not.toHaveBeenCalled();
    expect(screen.queryByText(REQUIRED)).toBeNull();
  });
  test('Return in the last text input does not submit the form if another element follows', async () => {
    // The bound `View` has a later position, so `focusNext` finds it and returns true, and the
    // form isn't told that the end was reached.
    expect(await renderNames({ firstName: 'Ada', lastName: 'L' }, true)).not.toHaveBeenCalled();
  });
});

test('a nested form shows its validation errors below its own fields', async () => {
  // Returns errors keyed by the nested form's fields, or false once an email is there, which
  // counts as valid.
  const validate = ({ owner }: { owner?: { email?: string } }) => !owner?.email && { email: 'Whose?' };
  await renderInApp(
    <Owner actions={{ label: 'Save', onSubmit: async () => {} }} initial={{ owner: { name: 'Ada' } }}>
      <Form {...bindField('owner', { validate })}>
        <VTextInput {...bindField('email', { label: 'Email' })} />
      </Form>
    </Owner>,
  );
  await press('Save');
  expect(screen.getByText('Whose?')).toBeOnTheScreen();
  await userEvent.type(screen.getByLabelText('Email'), 'a@b');
  expect(data).toEqual({ owner: { name: 'Ada', email: 'a@b' } });
});

inEachTimeZone(() => {
  test('a calendar shows the stored date and stores a selected day, both in the local time zone', async () => {
    // A button tagged as a calendar: its label reveals the date that the form passes in, and a
    // press selects March 10.
    const Calendar = setInputKind(
      ({ date, onSelect }: { date?: string; onSelect?(day: string): void }) => (
        <Button label={date ?? 'none'} onPress={() => onSelect?.('2024-03-10')} />
      ),
      'calendar',
    );
    await renderInApp(
      <Owner initial={{ day: new Date(2024, 2, 5, 23) }}>
        <Calendar {...bindField('day')} />
      </Owner>,
    );
    // The stored time is 23:00 on March 5. Read in UTC, it would already be March 6 in zones west
    // of Greenwich, and no button would have this name.
    await press('2024-03-05');
    // The selected day is stored as local midnight. Month 2 is March.
    expect(data.day).toEqual(new Date(2024, 2, 10));
    expect(screen.getByRole('button', { name: '2024-03-10' })).toBeOnTheScreen();
  });
});

test('a picker without a value stores the value of its first item', async () => {
  await renderInApp(
    <Owner>
      <PickerCollapsable {...bindField('cover')} testAndroid>
        <PickerItem label="$500" value={500} />
        <PickerItem label="$900" value={900} />
      </PickerCollapsable>
    </Owner>,
  );
  // Nothing was pressed: the picker reported its first item by itself, and the form stored the
  // number 500 rather than the label.
  expect(data).toEqual({ cover: 500 });
});
