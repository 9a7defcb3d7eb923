import { centsToDollars, dollars, dollarsToCents } from '../utils/money';

interface Product {
  amount?: number | string;
  minimum_balance?: number | string;
}

/** The parts of an account application that differ between server and forms. The server uses ISO dates and cents. */
export interface ApplicationRecord {
  applicants?: { date_of_birth?: string; is_primary?: boolean }[];
  selected_products?: Product[];
  funding?: Pick<Product, 'amount'>;
}

/** Doesn't use `Date`, whose time zone could shift a birthday by a day. */
function toServerDay(date: string): string {
  const [, month = '', day = '', year] = /^(\d{1,2})\/(\d{1,2})\/(\d{4})$/.exec(date) ?? [];
  return year ? `${year}-${month.padStart(2, '0')}-${day.padStart(2, '0')}` : date.slice(0, 10);
}

function toUsDateText(date: string): string {
  return date.replace(/^(\d{4})-(\d\d)-(\d\d).*$/, '$2/$3/$1');
}

function convertAmounts(record: Product, names: (keyof Product)[], convertAmount: (amount: number) => number): void {
  for (const name of names) {
    const amount = record[name];
    if (amount !== undefined && amount !== null && amount !== '') {
      record[name] = convertAmount(dollars(amount));
    }
  }
}

/** Returns a copy in the server's format. FormData is returned unchanged. */
export function serialize(payload: object, shouldSkipAmount = false): object {
  if (payload instanceof FormData) {
    return payload;
  }
  const body: ApplicationRecord = JSON.parse(JSON.stringify(payload));
  for (const [index, applicant] of (body.applicants ?? []).entries()) {
    applicant.date_of_birth &&= toServerDay(applicant.date_of_birth);
    if (index === 0) {
      applicant.is_primary = true;
    }
  }
  for (const product of body.selected_products ?? []) {
    convertAmounts(product, shouldSkipAmount ? ['minimum_balance'] : ['amount', 'minimum_balance'], dollarsToCents);
  }
  convertAmounts(body.funding ?? {}, ['amount'], dollarsToCents);
  return body;
}

/** Converts an application from the server's format to that of the forms, in place. */
export function deserialize(application: ApplicationRecord): void {
  for (const applicant of application.applicants ?? []) {
    applicant.date_of_birth &&= toUsDateText(applicant.date_of_birth);
  }
  for (const product of application.selected_products ?? []) {
    convertAmounts(product, ['amount', 'minimum_balance'], centsToDollars);
  }
}
