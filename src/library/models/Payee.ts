import { type AddressRecord, readAddress } from '../entities/user/user';
import { createRecordReader } from '../requests/createRecordReader';
import { lowerAllCaps } from '../utils/wording';

interface DeliveryOption {
  /** The earliest day on which a payment can arrive. */
  date?: string;
  /** How many business days a payment takes. */
  transit_days?: number;
}

/** A business or person who is paid through the bill-pay service, as the server describes them. */
export interface PayeeRecord {
  id: string;
  type?: 'business' | 'person' | 'personal';
  name?: string;
  description?: string | null;
  phone?: string | null;
  email?: string | null;
  /** A person collects the money with it. */
  passphrase?: string | null;
  /** Comes with a new payee only. */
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

type PayeeFields = Partial<PayeeRecord> & {
  /** The server's warnings that the member accepted. */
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

  /** The account number is the masked one unless the full one is asked for. */
  static deserialize(record: PayeeRecord, full = false): Payee {
    return new Payee({ ...record, account_number: full ? record.account_number : record.masked_account_number });
  }

  isPersonType(): boolean {
    return this.type === 'person' || this.type === 'personal';
  }

  /** "City Power & Light-6789" */
  getDisplayName(): string {
    return [lowerAllCaps(this.name), this.account_number.replaceAll('*', '')].filter((part) => part.trim()).join('-');
  }

  /** What the server takes to add this payee. */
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
