/*
 * Describes the alerts as data: their form fields with default values, their texts, and the
 * sections that list them. The keys of `ALERT_CONFIGURATIONS` define the `AlertKey` type, on which
 * the other tables build. Keys that arrive as plain strings are checked against the partition
 * table, and the partition then decides which form an alert uses.
 */
import type { AlertPartition } from '../../entities/userAlerts';
import { ProductType } from '../../models/AccountRecord';
import type { Cents } from '../../utils/money';

export type DeliveryChannelType = 'push' | 'sms' | 'email';

/** Form values of an alert. The optional fields depend on the kind of alert. */
export interface AlertValues {
  alertKey: string;
  deliveryChannels: DeliveryChannelType[];
  /** Only transactions above this amount trigger the alert. If null, all transactions do. */
  transactionQuery?: Cents | null;
  /**
   * In cents. Validation requires it for `low_available_balance` but accepts null for
   * `available_balance`, which shares the same form.
   */
  thresholdAmount?: Cents | null;
  /**
   * Recurrence rule in iCalendar syntax. The default below, `FREQ=WEEKLY;BYDAY=MO`, means every
   * Monday.
   */
  rrule?: string | null;
  subscribedAccounts?: string[];
  /**
   * Days before the due date, from 0 to 7. Since 0 means the due date itself, test for null and
   * not for a falsy value.
   */
  reminderDaysOffset?: number | null;
}

/**
 * `alertKey` identifies the alert and is no input, so a field can't be configured for it.
 */
type AlertFieldName = Exclude<keyof AlertValues, 'alertKey'>;

export interface AlertFieldConfiguration {
  fieldName: AlertFieldName;
  /**
   * The type accepts the value of any field, so the compiler doesn't notice a default that doesn't
   * fit `fieldName`, such as a number for `deliveryChannels`.
   */
  fieldDefaultValue: AlertValues[AlertFieldName];
  fieldSectionTitle?: string;
  fieldKey: string;
  showSectionTitle: boolean;
  fieldLabel: string;
}

export interface DeliveryChannel {
  type: DeliveryChannelType;
  name: string;
  icon: string;
}

export const MOBILE_DELIVERY_CHANNELS: readonly DeliveryChannel[] = [
  { type: 'push', name: 'Push', icon: 'bell' },
  { type: 'sms', name: 'SMS', icon: 'tablet' },
  { type: 'email', name: 'Email', icon: 'at-sign' },
];

/**
 * Leaves SMS and email, in that order. The entries are the same objects as above, so a new name or
 * icon applies to both lists.
 */
export const WEB_DELIVERY_CHANNELS = MOBILE_DELIVERY_CHANNELS.filter(({ type }) => type !== 'push');

const DETAILS = 'ALERT DETAILS';

/**
 * The title is shown only if one is passed. Without it, the channels continue the section of the
 * field before them, as they do after `ACCOUNTS`.
 */
const createChannelsField = (fieldSectionTitle?: string): AlertFieldConfiguration => ({
  fieldName: 'deliveryChannels',
  fieldKey: 'delivery-channels',
  fieldDefaultValue: ['push', 'sms', 'email'],
  fieldSectionTitle,
  showSectionTitle: fieldSectionTitle !== undefined,
  fieldLabel: '',
});

/**
 * Opens the details section in both balance alerts, which is why their channels field is created
 * without a title.
 */
const ACCOUNTS: AlertFieldConfiguration = {
  fieldName: 'subscribedAccounts',
  fieldKey: 'subscribed-accounts',
  fieldDefaultValue: [],
  fieldSectionTitle: DETAILS,
  showSectionTitle: true,
  fieldLabel: '',
};

/**
 * Shared by `credit` and `debit`, so a change here affects both. The default of 20000 cents is 200
 * dollars.
 */
const TRANSACTION: readonly AlertFieldConfiguration[] = [
  {
    fieldName: 'transactionQuery',
    fieldKey: 'transaction-query',
    fieldDefaultValue: 20000,
    fieldSectionTitle: 'AMOUNT',
    showSectionTitle: true,
    fieldLabel: 'Alert me if a transaction is over',
  },
  createChannelsField(DETAILS),
];

/** Form fields by alert key, in display order. */
export const ALERT_CONFIGURATIONS = {
  credit: TRANSACTION,
  debit: TRANSACTION,
  low_available_balance: [
    {
      fieldName: 'thresholdAmount',
      fieldKey: 'threshold-amount',
      fieldDefaultValue: 50000,
      fieldSectionTitle: 'AMOUNT',
      showSectionTitle: true,
      fieldLabel: 'Alert me if my balance falls below',
    },
    ACCOUNTS,
    createChannelsField(),
  ],
  available_balance: [
    {
      fieldName: 'rrule',
      fieldKey: 'rrule',
      fieldDefaultValue: 'RRULE:FREQ=WEEKLY;BYDAY=MO',
      fieldSectionTitle: 'DAYS ALERTED',
      showSectionTitle: true,
      fieldLabel: '',
    },
    ACCOUNTS,
    createChannelsField(),
  ],
  loan_reminder: [
    {
      fieldName: 'reminderDaysOffset',
      fieldKey: 'reminder-days-offset',
      fieldDefaultValue: 0,
      fieldSectionTitle: DETAILS,
      showSectionTitle: true,
      fieldLabel: 'Remind me',
    },
    createChannelsField(),
  ],
  loan_overdue: [createChannelsField(DETAILS)],
} as const satisfies Record<string, readonly AlertFieldConfiguration[]>;

/**
 * A new key in the configurations doesn't compile until `PARTITIONS` and `ALERT_TEXTS` have an
 * entry for it. `ALERT_SECTIONS` isn't checked this way, so an alert that is left out there is
 * missing from the sections without an error.
 */
export type AlertKey = keyof typeof ALERT_CONFIGURATIONS;

/**
 * Alerts of one partition share a form that holds one alert at a time. Opening `debit` after
 * `credit`, for example, reuses the transaction form.
 */
const PARTITIONS: Record<AlertKey, AlertPartition> = {
  credit: 'transaction',
  debit: 'transaction',
  low_available_balance: 'account',
  available_balance: 'account',
  loan_reminder: 'loan',
  loan_overdue: 'loan',
};

/**
 * Looks at own properties only. With `in`, inherited names such as 'toString' would pass as alert
 * keys.
 */
export function isAlertKey(key: string): key is AlertKey {
  return Object.hasOwn(PARTITIONS, key);
}

/**
 * Null stands for an unknown key. `useAlertFormFromKey` then falls back to the empty form, and
 * `toggleAlert` does nothing.
 */
export function getAlertPartitionFromAlertKey(key: string): AlertPartition | null {
  return isAlertKey(key) ? PARTITIONS[key] : null;
}

/** English texts, used if there is no translation. */
export const ALERT_TEXTS: Record<AlertKey, { title: string; description: string }> = {
  credit: {
    title: 'Incoming transaction',
    description: 'Notify me when I have an incoming transaction over a custom amount.',
  },
  debit: {
    title: 'Outgoing transaction',
    description: 'Notify me when I have an outgoing transaction over a custom amount.',
  },
  low_available_balance: {
    title: 'Balance below',
    description: 'Notify me when my balance falls below a custom amount.',
  },
  available_balance: {
    title: 'Available balance',
    description: 'Notify me of my available balance at 11am ET on the following days.',
  },
  loan_reminder: { title: 'Loan payment reminder', description: 'Notify me when my loan payment is due.' },
  loan_overdue: { title: 'Loan overdue', description: 'Notify me when my loan payment is overdue.' },
};

/**
 * Typed as strings, so that `includes` accepts a plain string and not just a `ProductType`.
 */
export const LOAN_ACCOUNTS: readonly string[] = [
  ProductType.Loan,
  ProductType.LineOfCredit,
  ProductType.CreditCard,
  ProductType.Mortgage,
  ProductType.Lease,
];

interface AlertSectionDefinition {
  section: string;
  sectionKey: string;
  items: readonly { key: AlertKey; featureFlag?: string }[];
}

/** Sections of the screen that lists all alerts. */
export const ALERT_SECTIONS: readonly AlertSectionDefinition[] = [
  {
    section: 'BALANCE ALERTS',
    sectionKey: 'balance-alerts',
    items: [
      { key: 'low_available_balance' },
      { key: 'available_balance', featureFlag: 'periodic_alerts' },
      { key: 'credit' },
      { key: 'loan_reminder', featureFlag: 'periodic_alerts' },
      { key: 'loan_overdue', featureFlag: 'periodic_alerts' },
    ],
  },
  { section: 'SPENDING ALERTS', sectionKey: 'spending-alerts', items: [{ key: 'debit' }] },
];

/** Options for the loan payment reminder. The id is the number of days before the due date. */
export const DUE_DATE_OPTIONS = [0, 1, 2, 3, 4, 5, 6, 7].map((days) => ({
  id: days,
  value: String(days),
  displayValue: days === 0 ? 'On the due date' : `${days} ${days === 1 ? 'day' : 'days'} before`,
}));
