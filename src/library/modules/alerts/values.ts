/*
 * Converts alerts between form values and the server's format, and creates the values of a new
 * form. The partition of the alert key decides in both directions which fields an alert has, so
 * createAlertPayload and readAlertValues must be changed together. A key outside the three
 * partitions keeps only its key and delivery channels.
 */
import type { AlertPayload, UserAlertRecord } from '../../entities/userAlerts';
import { centsToDollars, dollarsToCents } from '../../utils/money';
import {
  ALERT_CONFIGURATIONS,
  type AlertFieldConfiguration,
  type AlertValues,
  type DeliveryChannelType,
  getAlertPartitionFromAlertKey,
  isAlertKey,
} from './configurations';

// Amounts are in cents in the forms, and in dollars on the server.

/** Fields without a value are null, because undefined fields wouldn't be sent. */
export function createAlertPayload(key: string, values: AlertValues): AlertPayload {
  const { deliveryChannels, transactionQuery, thresholdAmount, rrule, subscribedAccounts, reminderDaysOffset } = values;
  switch (getAlertPartitionFromAlertKey(key)) {
    case 'transaction':
      // The type check lets 0 through, which becomes "amount>0", while null and undefined give no
      // query. 115 cents become "amount>1.15".
      return {
        alertKey: key,
        transactionQuery: typeof transactionQuery === 'number' ? `amount>${centsToDollars(transactionQuery)}` : null,
        deliveryChannels,
      };
    case 'account':
      // The key overrides the values here: "low_available_balance" is sent without a schedule and
      // "available_balance" without a threshold, even if the form holds one.
      return {
        alertKey: key,
        rrule: key === 'low_available_balance' ? null : (rrule ?? null),
        thresholdAmount:
          key === 'available_balance' || typeof thresholdAmount !== 'number' ? null : centsToDollars(thresholdAmount),
        subscribedAccounts: subscribedAccounts ?? [],
        deliveryChannels,
      };
    case 'loan':
      return {
        alertKey: key,
        reminderDaysOffset: key === 'loan_overdue' ? null : (reminderDaysOffset ?? null),
        deliveryChannels,
      };
    default:
      return { alertKey: key, deliveryChannels };
  }
}

/** Returns the amount in dollars from a query such as "amount>2.5". */
export function extractNumberFromTransactionQuery(query: string | null | undefined): number | null {
  // Matches the number directly after the first ">". "amount>2.5" gives 2.5, while a query without
  // ">" or without a digit after it gives null.
  const digits = /^[^>]*>(\d+(\.\d+)?)/.exec(query ?? '')?.[1];
  return digits === undefined ? null : Number(digits);
}

/**
 * Keeps 0 as an amount, and turns only a missing amount into null. 20.15 dollars become 2015
 * cents.
 */
const toCents = (amount: number | null | undefined) => (typeof amount === 'number' ? dollarsToCents(amount) : null);

/**
 * Reverses createAlertPayload. Missing fields become null or an empty array, so sending an
 * unedited alert again gives the same payload.
 */
export function readAlertValues(alert: UserAlertRecord): AlertValues {
  const shared = {
    alertKey: alert.alert_key,
    deliveryChannels: (alert.delivery_channels ?? []) as DeliveryChannelType[],
  };
  switch (getAlertPartitionFromAlertKey(alert.alert_key)) {
    case 'transaction':
      return { ...shared, transactionQuery: toCents(extractNumberFromTransactionQuery(alert.transaction_query)) };
    case 'account':
      return {
        ...shared,
        rrule: alert.rrule ?? null,
        thresholdAmount: toCents(alert.threshold_amount),
        subscribedAccounts: alert.subscribed_accounts ?? [],
      };
    case 'loan':
      return { ...shared, reminderDaysOffset: alert.reminder_days_offset ?? null };
    default:
      return shared;
  }
}

export function createDefaultValues(key: string, deliveryChannels: DeliveryChannelType[]): AlertValues {
  const fields: readonly AlertFieldConfiguration[] = isAlertKey(key) ? ALERT_CONFIGURATIONS[key] : [];
  const defaults = Object.fromEntries(fields.map(({ fieldName, fieldDefaultValue }) => [fieldName, fieldDefaultValue]));
  // The key and channels come last, so that a default of the same name can't replace them. An
  // unknown key has no other values.
  return { ...defaults, alertKey: key, deliveryChannels };
}
