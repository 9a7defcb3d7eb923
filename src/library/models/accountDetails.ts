import { isValid } from 'date-fns/isValid';
import { parseISO } from 'date-fns/parseISO';
import { isRecord } from '../requests/createRecordReader';
import { formatUtils } from '../utils/formatUtils';
import { type MetadataEntry, ProductType } from './AccountRecord';
import { hasValue } from './hasValue';

/** Custom formatters for the details of an account. `date` receives the calendar day in the device's time zone. */
export interface AccountFormatters {
  currency?: (dollars: number | string) => string;
  percentage?: (fraction: number | string) => string;
  date?: (day: Date) => string;
}

interface AccountDetailRow {
  label: string;
  value: string | null;
}

interface DescribedAccount {
  number?: string;
  routing?: string;
  check_micr?: string;
  product_type?: string;
  source?: string;
  balances: { available: string };
  loan_details: { minimum_payment?: string | null; interest_rate?: number | null };
  metadata: Record<string, MetadataEntry>;
}

const DEFAULT_FORMATTERS: Required<AccountFormatters> = {
  currency: (amount) => formatUtils.currency(Number(amount), { hasDecimal: true }),
  percentage: (fraction) => formatUtils.percent(Number(fraction)),
  date: (day) => formatUtils.americanDate(day),
};

const CREDIT_PRODUCTS: (string | undefined)[] = [ProductType.CreditCard, ProductType.LineOfCredit];

/** Renames fields of older servers, and removes `loan_amortized`, which isn't displayed. */
function getShownMetadata({
  previous_payment_at,
  regular_loan_payment,
  loan_amortized,
  ...metadata
}: Record<string, MetadataEntry>): Record<string, MetadataEntry> {
  return {
    ...metadata,
    ...(previous_payment_at && { previous_payment_date: previous_payment_at }),
    ...(regular_loan_payment && { regular_payment: regular_loan_payment }),
  };
}

/** Returns null if the value doesn't match its format, so that the member never sees "$NaN". */
function formatEntry({ value, format }: MetadataEntry, formatters: Required<AccountFormatters>): string | null {
  if (!hasValue(value)) {
    return null;
  }
  if (format === 'date') {
    // Parses only the date, so that no time zone changes the day.
    const day = parseISO(String(value).slice(0, 'yyyy-MM-dd'.length));
    return isValid(day) ? formatters.date(day) : null;
  }
  if (format === 'currency' || format === 'percentage') {
    return Number.isNaN(Number(value)) ? null : formatters[format](value);
  }
  return String(value);
}

/** Returns all details that the member may see, by their metadata key or name. */
export function formatAccountMetadata(
  account: DescribedAccount,
  given: AccountFormatters = {},
): Record<string, AccountDetailRow> {
  const formatters = { ...DEFAULT_FORMATTERS, ...given };
  const rows = Object.entries(getShownMetadata(account.metadata))
    // Entries of an external account may lack the `public` field. These entries are shown.
    .filter(([, entry]) => entry?.public ?? account.source === 'external')
    .map(([key, entry]) => ({
      key,
      label: formatUtils.humanize(formatUtils.titlecase(key)),
      // The metadata of an external account may contain plain values instead of records.
      value: formatEntry(isRecord(entry) ? entry : { value: entry }, formatters),
    }))
    .filter(({ value }) => value !== null)
    .map(({ key, ...row }) => [key, row]);
  const { minimum_payment, interest_rate } = account.loan_details;
  return {
    ...Object.fromEntries(rows),
    accountNumber: { label: 'Account number', value: account.number ?? null },
    routingNumber: { label: 'Routing number', value: account.routing ?? null },
    checkMicr: { label: 'Check MICR', value: account.check_micr ?? null },
    availableCredit: { label: 'Available credit', value: account.balances.available },
    minimumPayment: {
      label: 'Minimum payment',
      value: formatEntry({ value: minimum_payment, format: 'currency' }, formatters),
    },
    apr: { label: 'APR', value: formatEntry({ value: interest_rate, format: 'percentage' }, formatters) },
  };
}

/** Returns the rows of the account's details drawer, with the most important ones in `defaultDetails`. */
export function describeAccount(account: DescribedAccount, formatters?: AccountFormatters) {
  const {
    payoff_amount,
    accountNumber,
    routingNumber,
    checkMicr,
    availableCredit,
    maturity_date,
    interest_rate,
    dividend_rate,
    minimumPayment,
    past_due,
    regular_payment,
    previous_payment_date,
    apr,
    ...others
  } = formatAccountMetadata(account, formatters);
  const isFilled = (row?: AccountDetailRow): row is AccountDetailRow => Boolean(row?.label && row.value);
  const defaultDetails = [
    payoff_amount,
    accountNumber,
    routingNumber,
    checkMicr,
    CREDIT_PRODUCTS.includes(account.product_type) ? availableCredit : undefined,
    maturity_date,
    interest_rate ?? dividend_rate,
    minimumPayment,
    past_due,
    regular_payment,
    previous_payment_date,
  ];
  return {
    defaultDetails: defaultDetails.filter(isFilled),
    expandedDetails: [apr, ...Object.values(others)].filter(isFilled),
  };
}
