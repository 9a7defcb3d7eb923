import { act, render, renderHook } from '@testing-library/react-native';
import { createTestStore, renderAppHook, renderInApp } from 'testing/renderApp';
import { number, object, string } from 'yup';
import { userActions } from '../entities/user/slice';
import { type Cents, cents } from '../utils/money';
import { createForm } from './createForm';

interface Transfer {
  to: string;
  amount: Cents;
  recurringRule: { frequency: string; untilDate: string | null };
}

const amount = number().min(1, 'Enter an amount.');
const schema = object({ to: string().required('Choose an account.'), amount });

function createTransferForm(onSubmit?: (values: Transfer) => void) {
  const initialValues: Transfer = { to: '', amount: cents(0), recurringRule: { frequency: 'once', untilDate: null } };
  return createForm({ initialValues, validationSchema: schema, onSubmit });
}

test('a form keeps its values between screens, and another member finds it as new', async () => {
  const { useForm } = createTransferForm();
  const store = createTestStore();
  store.dispatch(userActions.upsert({ id: 'ada' }));
  const { result, unmount, rerender } = await renderAppHook(useForm, store);
  const formOfAda = result.current;
  await act(() => formOfAda.setFieldValue('to', 'savings of Ada'));
  await act(() => formOfAda.setValidationSchema(undefined));
  await rerender(undefined);
  expect(result.current.values.to).toBe('savings of Ada');

  await act(async () => {
    store.dispatch(userActions.upsert({ id: 'ben' }));
  });
  expect(result.current).toMatchObject({ values: { to: '' }, validationSchema: schema });
  await act(() => formOfAda.setFieldValue('to', 'savings of Ada'));
  expect(result.current.values.to).toBe('');
  await unmount();
});

test('only the components that read what changed are drawn again', async () => {
  const { useForm } = createTransferForm();
  const drawn = { amount: 0, errors: 0, button: 0 };
  let form: ReturnType<typeof useForm> | undefined;
  function Amount() {
    const { values } = useForm();
    drawn.amount += 1;
    return values.amount;
  }
  function Errors() {
    const { errors } = useForm();
    drawn.errors += 1;
    return errors.to;
  }
  function Button() {
    form = useForm();
    drawn.button += 1;
    return null;
  }
  await renderInApp(
    <>
      <Amount />
      <Errors />
      <Button />
    </>,
  );
  expect(drawn).toEqual({ amount: 1, errors: 1, button: 1 });
  await act(async () => form?.setFieldValue('amount', cents(500)));
  expect(drawn).toEqual({ amount: 2, errors: 2, button: 1 });
  // The same errors again, and then a value that is there already.
  await act(async () => form?.setFieldValue('amount', cents(700)));
  await act(async () => form?.setValues((values) => structuredClone(values)));
  expect(drawn).toEqual({ amount: 3, errors: 2, button: 1 });
  expect(form?.values.amount).toBe(700);
});

test('a submit hands on what was found valid, by the rules that hold now', async () => {
  const onSubmit = jest.fn();
  const { useForm } = createTransferForm(onSubmit);
  const { result } = await renderAppHook(useForm);
  const submit = () => act(() => result.current.submitForm());

  await act(() => result.current.setFieldValue('amount', cents(435), false));
  expect(await submit()).toEqual({ success: false });
  expect(result.current).toMatchObject({
    errors: { to: 'Choose an account.' },
    touched: { to: true, recurringRule: { untilDate: true } },
    isValid: false,
  });
  expect(onSubmit).not.toHaveBeenCalled();

  await act(() => result.current.setValidationSchema(object({ amount })));
  const { values } = result.current;
  expect(await submit()).toEqual({ success: true, values });
  expect(onSubmit).toHaveBeenCalledWith(values);
  expect(result.current).toMatchObject({ values: { amount: 435 }, errors: {}, isValid: true });
});

test('a reset starts from the given values, and the next one from the form’s own', async () => {
  const { useForm } = createTransferForm();
  const { result } = await renderAppHook(useForm);
  const initial = result.current.values;
  const lateValidation = result.current.setFieldValue('recurringRule.untilDate', '2025-03-31');
  await act(() => result.current.resetForm({ values: { ...initial, to: 'savings' } }));
  await act(() => lateValidation);
  expect(result.current).toMatchObject({ values: { to: 'savings' }, errors: {}, dirty: false });

  await act(() => result.current.setFieldValue('to', 'checking'));
  expect(result.current.dirty).toBe(true);
  await act(() => result.current.resetForm());
  expect(result.current).toMatchObject({ values: initial, errors: {}, touched: {}, dirty: false });
});

test('a provider of its own starts from its values and submits to its handler', async () => {
  const { Provider, useForm } = createTransferForm();
  const { result: shared } = await renderAppHook(useForm);
  const own = { ...shared.current.values, to: 'savings', amount: cents(1) };
  const onSubmit = jest.fn();
  const { result } = await renderHook(useForm, {
    wrapper: ({ children }) => (
      <Provider initialValues={own} onSubmit={onSubmit}>
        {children}
      </Provider>
    ),
  });
  expect(await act(() => result.current.submitForm())).toEqual({ success: true, values: own });
  expect(onSubmit).toHaveBeenCalledWith(own);
  expect(shared.current.values.to).toBe('');
});

test('a form outside of every provider says so', async () => {
  const { useForm } = createTransferForm();
  const Lost = () => useForm().values.to;
  jest.spyOn(console, 'error').mockImplementation();
  await expect(render(<Lost />)).rejects.toThrow('useForm must be used within a FormProvider');
});
