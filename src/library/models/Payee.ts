/*
 * Reads payee records and wraps them in `Payee`, a read-only model that replaces most missing
 * values with empty ones. A record passes through `readPayee`, then `Payee.deserialize`, which
 * decides which account number the model carries. `newPayeePayload` goes the other way and builds
 * the request body, whose fields depend on whether the payee is a person.
 */
import { type AddressRecord, readAddress } from '../entities/user/user';
import { createRecordReader } from '../requests/createRecordReader';
import { titlecaseUnlessMixedCase } from '../utils/wording';

interface DeliveryOption {
  /** Earliest possible arrival date of a payment. */
  date?: string;
  /** In business days. */
  transit_days?: number;
}

/** A business or person that the member pays through bill pay. */
export interface PayeeRecord {
  id: string;
  type?: 'business' | 'person' | 'personal';
  name?: string;
  description?: string | null;
  phone?: string | null;
  email?: string | null;
  /** Secret phrase that a person has to enter to receive a payment. */
  passphrase?: string | null;
  /** Only set for a new payee. */
  account_number?: string | null;
  masked_account_number?: string | null;
  address?: AddressRecord | null;
  delivery_options?: DeliveryOption[];
}

export const readPayee = createRecordReader<PayeeRecord>({
  id: 'id',
  'type?': 'text',
  'name?': 'text',
  'description?': 'text',
  'phone?': 'text',
  'email?': 'text',
  'passphrase?': 'text',
  'account_number?': 'text',
  'masked_account_number?': 'text',
  'address?': readAddress,
  'delivery_options?': [createRecordReader<DeliveryOption>({ 'date?': 'text', 'transit_days?': 'number' })],
});

/**
 * `ignore_warnings` isn't part of a payee record, so it is set by code that constructs a `Payee`
 * directly.
 */
type PayeeFields = Partial<PayeeRecord> & {
  ignore_warnings?: string[] | null;
};

export class Payee {
  static readonly TYPE = { BUSINESS: 'business', PERSON: 'person' } as const;

  readonly id: string;
  readonly type?: PayeeRecord['type'];
  readonly name?: string;
  readonly description: string;
  readonly phone: string;
  readonly email: string;
  readonly passphrase: string;
  readonly account_number: string;
  readonly masked_account_number: string;
  readonly address: AddressRecord;
  readonly delivery_options: DeliveryOption[];
  readonly ignore_warnings: string[] | null;

  /**
   * Null and missing text both become '', so other methods can use these fields without null
   * checks. `type` and `name` stay undefined when missing.
   */
  constructor(fields: PayeeFields) {
    this.id = fields.id ?? '';
    this.type = fields.type;
    this.name = fields.name;
    this.description = fields.description ?? '';
    this.phone = fields.phone ?? '';
    this.email = fields.email ?? '';
    this.passphrase = fields.passphrase ?? '';
    this.account_number = fields.account_number ?? '';
    this.masked_account_number = fields.masked_account_number ?? '';
    this.address = fields.address ?? {};
    this.delivery_options = fields.delivery_options ?? [];
    this.ignore_warnings = fields.ignore_warnings ?? null;
  }

  /**
   * By default the masked number takes the place of `account_number`. Pass `full` to keep the
   * record's unmasked one.
   */
  static deserialize(record: PayeeRecord, full = false): Payee {
    return new Payee({ ...record, account_number: full ? record.account_number : record.masked_account_number });
  }

  /**
   * Records use two values for a person, and `TYPE` lists just one of them, so a comparison with
   * `TYPE.PERSON` misses 'personal'.
   */
  isPersonType(): boolean {
    return this.type === 'person' || this.type === 'personal';
  }

  /** Returns the name and the account number, such as "City Power & Light-6789". */
  getDisplayName(): string {
    // Removing the asterisks turns "****6789" into "6789". Blank parts are dropped before joining,
    // so a payee without a number gets no trailing hyphen.
    return [titlecaseUnlessMixedCase(this.name), this.account_number.replaceAll('*', '')]
      .filter((part) => part.trim())
      .join('-');
  }

  /**
   * A person is sent with an email and passphrase, and any other payee, even one without a type,
   * with an address and account number. Null `ignore_warnings` is left out, but an empty array is
   * sent.
   */
  newPayeePayload() {
    const { type, name, description, phone, email, passphrase, address, account_number, ignore_warnings } = this;
    return {
      type,
      name,
      description,
      phone,
      ...(this.isPersonType() ? { email, passphrase } : { address, account_number }),
      ...(ignore_warnings && { ignore_warnings }),
    };
  }
}
