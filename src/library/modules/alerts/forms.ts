import { array, number, object, string } from 'yup';
import { createForm } from '../../forms/createForm';
import type { Form } from '../../forms/useLatestForm';
import { type AlertValues, getAlertPartitionFromAlertKey } from './configurations';

// Without a delivery channel, an alert would never reach the member.
const deliveryChannels = array().of(string().required()).min(1, 'Please select a delivery method.').required();
const amount = number().integer().min(0).nullable();

export const transactionAlertValidationSchema = object({ transactionQuery: amount, deliveryChannels });

export const accountAlertValidationSchema = object({
  thresholdAmount: amount.when('alertKey', ([key], schema) =>
    key === 'low_available_balance' ? schema.required('Please enter an amount.') : schema,
  ),
  rrule: string().nullable(),
  subscribedAccounts: array().of(string().required()).required(),
  deliveryChannels,
});

export const loanAlertValidationSchema = object({
  reminderDaysOffset: number().integer().min(0).max(7).nullable(),
  deliveryChannels,
});

const EMPTY: AlertValues = { alertKey: 'unknown', deliveryChannels: [] };

export const emptyAlertForm = createForm({ initialValues: EMPTY });

export const transactionAlertForm = createForm<AlertValues>({
  initialValues: { ...EMPTY, transactionQuery: null },
  validationSchema: transactionAlertValidationSchema,
});

export const accountAlertForm = createForm<AlertValues>({
  initialValues: { ...EMPTY, rrule: null, thresholdAmount: null, subscribedAccounts: [] },
  validationSchema: accountAlertValidationSchema,
});

export const loanAlertForm = createForm<AlertValues>({
  initialValues: { ...EMPTY, reminderDaysOffset: null },
  validationSchema: loanAlertValidationSchema,
});

/** New state of each alert switch while its request is in flight. Kept when the screen unmounts. */
export const pendingSwitchesForm = createForm<Record<string, boolean | undefined>>({ initialValues: {} });

/** Returns the form for this kind of alert. It contains one alert of that kind at a time. */
export function useAlertFormFromKey(key: string): Form<AlertValues> {
  const forms = {
    transaction: transactionAlertForm.useForm(),
    account: accountAlertForm.useForm(),
    loan: loanAlertForm.useForm(),
  };
  const emptyForm = emptyAlertForm.useForm();
  const partition = getAlertPartitionFromAlertKey(key);
  return partition ? forms[partition] : emptyForm;
}
