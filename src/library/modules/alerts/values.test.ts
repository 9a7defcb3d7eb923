/*
 * Tests the conversion between form values and server records, and the rule for the threshold
 * amount. A conversion case starts from the default values of an alert, applies its changes, and
 * compares the formatted payload with the expected fields. It then reads that payload back as a
 * record and expects the same payload again.
 */
import type { UserAlertRecord } from '../../entities/userAlerts';
import { formatPayload } from '../../entities/userAlerts/api';
import type { AlertValues } from './configurations';
import { accountAlertValidationSchema } from './forms';
import { createAlertPayload, createDefaultValues, readAlertValues } from './values';

/**
 * The const assertion keeps the literal type, which DeliveryChannelType requires.
 */
const channels = ['email' as const];

// A row lists only the fields specific to its alert. Rows without changes check the defaults, and
// the others check the units: 115 cents are sent as "amount>1.15".
test.each<[key: string, Partial<AlertValues>, record: Partial<UserAlertRecord>]>([
  ['credit', {}, { transaction_query: 'amount>200' }],
  ['debit', { transactionQuery: 115 }, { transaction_query: 'amount>1.15' }],
  ['debit', { transactionQuery: null }, { transaction_query: null }],
  ['debit', { transactionQuery: 0 }, { transaction_query: 'amount>0' }],
  ['low_available_balance', {}, { threshold_amount: 500, rrule: null, subscribed_accounts: [] }],
  [
    'low_available_balance',
    { thresholdAmount: 2015, subscribedAccounts: ['a'] },
    { threshold_amount: 20.15, rrule: null, subscribed_accounts: ['a'] },
  ],
  ['available_balance', {}, { threshold_amount: null, rrule: 'RRULE:FREQ=WEEKLY;BYDAY=MO', subscribed_accounts: [] }],
  ['loan_reminder', { reminderDaysOffset: 3 }, { reminder_days_offset: 3 }],
  ['loan_overdue', {}, { reminder_days_offset: null }],
])('the alert "%s" with %j is sent with all its fields, and unchanged when read back', (key, changes, expected) => {
  const values = { ...createDefaultValues(key, channels), ...changes };
  const sent = formatPayload(createAlertPayload(key, values));
  expect(sent).toEqual({ alert_key: key, delivery_channels: channels, ...expected });
  // The sent payload stands in for the server's record, so a field that readAlertValues drops or
  // rescales makes the second payload differ.
  const record = { id: '1', alert_key: key, ...sent } as UserAlertRecord;
  expect(formatPayload(createAlertPayload(key, readAlertValues(record)))).toEqual(sent);
});

// An amount of 0 counts as entered, while null is accepted only for the alert that needs no
// threshold.
test.each([
  ['low_available_balance', null, false],
  ['low_available_balance', 0, true],
  ['available_balance', null, true],
])('the alert "%s" with the threshold amount %j is valid: %s', (key, thresholdAmount, isValid) => {
  const values = { ...createDefaultValues(key, channels), thresholdAmount };
  expect(accountAlertValidationSchema.isValidSync(values)).toBe(isValid);
});
