import { centsToDollars, dollars, dollarsToCents } from '../utils/money';

interface Product {
  amount?: number | string;
  minimum_balance?: number | string;
}

/** The parts of an account application that the server writes in another way than the forms: its amounts are in cents. */
export interface ApplicationRecord {
  applicants?: { date_of_birth?: string; is_primary?: boolean }[];
  selected_products?: Product[];
  funding?: Pick<Product, 'amount'>;
}

/** Both directions take the day as it is written, so that no time zone moves a birthday. */
function toServerDay(date: string): string {
  const [, month = '', day = '', year] = /^(\d{1,2})\/(\d{1,2})\/(\d{4})$/.exec(date) ?? [];
  return year ? `${year}-${month.padStart(2, '0')}-${day.padStart(2, '0')}` : date.slice(0, 10);
}

function toAmericanDay(date: string): string {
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

/** A copy of the payload as the server reads it. A form goes as it is. */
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

/** Changes a record that the server sent into what the forms show, in place. */
export function deserialize(application: ApplicationRecord): void {
  for (const applicant of application.applicants ?? []) {
    applicant.date_of_birth &&= toAmericanDay(applicant.date_of_birth);
  }
  for (const product of application.selected_products ?? []) {
    convertAmounts(product, ['amount', 'minimum_balance'], centsToDollars);
  }
}
