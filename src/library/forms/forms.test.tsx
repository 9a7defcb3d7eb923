/*
 * Checks a form that `createForm` defines at module level, either through three small components
 * that count their renders or through `useForm` rendered as a hook. Tests act on it through
 * `form`, which `Button` assigns whenever it renders, or through `result.current`. The counters
 * and the `onSubmit` mock are shared by the tests, so both are reset before each one.
 */
import { act, render, renderHook, screen } from '@testing-library/react-native';
import { createTestStore, renderAppHook, renderInApp } from 'testing/renderApp';
import { number, object, string } from 'yup';
import { TextComponent } from '@/ui/text/TextComponent';
import { userActions } from '../entities/user/slice';
import { type Cents, cents } from '../utils/money';
import { createForm } from './createForm';
import { registerErrorPresenter } from './formState';

interface Transfer {
  to: string;
  amount: Cents;
  recurringRule: { frequency: string; untilDate: string | null };
}

/**
 * Invalid by the schema below, because `to` is empty and `amount` is under 1. A test has to fill
 * in both, or change the schema, before a submission can succeed.
 */
const initialValues: Transfer = { to: '', amount: cents(0), recurringRule: { frequency: 'once', untilDate: null } };
const amount = number().min(1, 'Enter an amount.');
const validationSchema = object({ to: string().required('Choose an account.'), amount });
const onSubmit = jest.fn();
const { Provider, useForm } = createForm({ initialValues, validationSchema, onSubmit });

const drawn = { to: 0, errors: 0, button: 0 };
let form: ReturnType<typeof useForm>;

function To() {
  drawn.to += 1;
  return <TextComponent>{`To: ${useForm().values.to}`}</TextComponent>;
}

function Errors() {
  drawn.errors += 1;
  return <TextComponent>{useForm().errors.amount}</TextComponent>;
}

/**
 * Reads no property of the form while rendering, so no change of state should draw it again.
 * `form` still gives the tests current data, because its properties are getters.
 */
function Button() {
  drawn.button += 1;
  form = useForm();
  return null;
}

function TransferScreen() {
  return (
    <>
      <To />
      <Errors />
      <Button />
    </>
  );
}

beforeEach(() => {
  Object.assign(drawn, { to: 0, errors: 0, button: 0 });
  onSubmit.mockClear();
});

test('a form keeps its values between screens, and starts empty for another member', async () => {
  const store = createTestStore();
  store.dispatch(userActions.upsert({ id: 'ada' }));
  const { rerender } = await renderInApp(<TransferScreen key="first" />, store);
  // `Button` assigns `form` again when it renders for the next member, so the first member's form
  // has to be kept here.
  const formOfAda = form;
  await act(() => formOfAda.setFieldValue('to', 'savings of Ada'));
  await act(() => formOfAda.setValidationSchema(undefined));
  // The new key unmounts the first screen, so the text can only come from state kept outside of
  // the components.
  await rerender(<TransferScreen key="second" />);
  expect(screen.getByText('To: savings of Ada')).toBeOnTheScreen();

  await act(async () => {
    store.dispatch(userActions.upsert({ id: 'ben' }));
  });
  expect(form).toMatchObject({ values: initialValues, validationSchema });
  // A write through the old form object must not reach the screen of the next member.
  await act(() => formOfAda.setFieldValue('to', 'savings of Ada'));
  expect(screen.getByText('To:')).toBeOnTheScreen();
});

test('only components that read a changed property re-render', async () => {
  await renderInApp(<TransferScreen />);
  expect(drawn).toEqual({ to: 1, errors: 1, button: 1 });
  // Draws `To` for the new value, and `Errors` because the validation that follows reports the
  // amount of 0.
  await act(() => form.setFieldValue('to', 'savings'));
  expect(drawn).toEqual({ to: 2, errors: 2, button: 1 });
  // Neither equal errors nor equal values cause a re-render.
  await act(() => form.setFieldValue('to', 'checking'));
  await act(() => form.setValues((values) => structuredClone(values)));
  expect(drawn).toEqual({ to: 3, errors: 2, button: 1 });
  // The getters of `useLatestForm` also record reads outside of a render. Reading `values` before
  // the counts are compared could make `Button` re-render too.
  expect(form.values.to).toBe('checking');
});

test('a form is submitted only if its values match the current validation schema', async () => {
  const { result } = await renderAppHook(useForm);
  const submit = () => act(() => result.current.submitForm());
  // `false` skips validation, so the error below comes from the submission itself. 435 passes the
  // minimum of 1, which leaves only the empty `to`.
  await act(() => result.current.setFieldValue('amount', cents(435), false));
  expect(await submit()).toEqual({ success: false });
  expect(result.current).toMatchObject({
    errors: { to: 'Choose an account.' },
    touched: { to: true, recurringRule: { untilDate: true } },
    isValid: false,
  });
  expect(onSubmit).not.toHaveBeenCalled();

  // Changing the schema doesn't validate, so the old error stays until the next submission
  // replaces it.
  await act(() => result.current.setValidationSchema(object({ amount })));
  const values = { ...initialValues, amount: 435 };
  expect(await submit()).toEqual({ success: true, values });
  expect(onSubmit).toHaveBeenCalledWith(values);
  expect(result.current).toMatchObject({ errors: {}, isValid: true });
});

test('an error that is set after the submit is shown like a validation error', async () => {
  await renderInApp(<TransferScreen />);
  const present = jest.fn();
  // The presenter is a module-level variable: it serves all forms and stays registered after this
  // test.
  registerErrorPresenter(present);
  await act(() => form.setFieldError('amount', 'More than you may send.'));
  expect(screen.getByText('More than you may send.')).toBeOnTheScreen();
  expect(present).toHaveBeenCalledTimes(1);
});

test('a form reset restores the given values, or the initial values by default', async () => {
  const { result } = await renderAppHook(useForm);
  await act(async () => {
    // Not awaited, so that the reset happens while validation is pending. `resetForm` raises the
    // validation counter, and the late errors of the old values are dropped.
    const lateValidation = result.current.setFieldValue('recurringRule.untilDate', '2025-03-31');
    result.current.resetForm({ values: { ...initialValues, to: 'savings' } });
    await lateValidation;
  });
  expect(result.current).toMatchObject({ values: { to: 'savings' }, errors: {}, dirty: false });

  await act(() => result.current.setFieldValue('to', 'checking'));
  expect(result.current.dirty).toBe(true);
  // The earlier reset changed `pristineValues` but not `initialValues`, so a reset without
  // arguments clears `to` instead of restoring "savings".
  await act(() => result.current.resetForm());
  expect(result.current).toMatchObject({ values: initialValues, errors: {}, touched: {}, dirty: false });
});

test('a form provider can have its own initial values and submit handler', async () => {
  // Meets the rules of the schema above, with 1 as the lowest accepted amount, so validation can't
  // keep the submission from the handler.
  const own = { ...initialValues, to: 'savings', amount: cents(1) };
  const submitOwn = jest.fn();
  const { result } = await renderHook(useForm, {
    wrapper: ({ children }) => (
      <Provider initialValues={own} onSubmit={submitOwn}>
        {children}
      </Provider>
    ),
  });
  expect(await act(() => result.current.submitForm())).toEqual({ success: true, values: own });
  expect(submitOwn).toHaveBeenCalledWith(own);
  expect(onSubmit).not.toHaveBeenCalled();
});

test('useForm throws an error outside of a provider', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  await expect(render(<To />)).rejects.toThrow('useForm must be used within a FormProvider');
});
