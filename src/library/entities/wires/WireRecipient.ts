/*
 * Wraps a saved or newly entered wire recipient in a model that fills in defaults, masks the
 * account number for display and turns back into a plain record for the API. Missing fields are
 * dropped on construction, so the getters can rely on `name` and `account_number` being strings.
 */
import { Account } from '../../models/Account';
import { Address } from '../../models/Address';
import type { NewWireRecipient, WireRecipientRecord } from './wire';

/** Undefined and null fields would overwrite the default values. */
const omitMissingFields = (fields?: object | null) =>
  Object.fromEntries(Object.entries(fields ?? {}).filter(([, value]) => value !== null && value !== undefined));

export class WireRecipient {
  readonly id?: string;
  readonly name: string = '';
  readonly address: Address;
  readonly routing_number?: string;
  readonly account_number: string = '';
  readonly created_at?: string;
  readonly destination_institution_name?: string | null;

  constructor({ address, ...fields }: WireRecipientRecord | NewWireRecipient) {
    // Field initializers run before this line, so a recipient with `name: null` keeps the default
    // empty string.
    Object.assign(this, omitMissingFields(fields));
    this.address = new Address(omitMissingFields(address));
  }

  static deserialize(record: WireRecipientRecord): WireRecipient {
    return new WireRecipient(record);
  }

  get maskedAccountNumber(): string {
    // An empty account number stays empty instead of becoming bare asterisks, so `bankDetails` can
    // leave it out along with the hyphen.
    return this.account_number && `**${Account.maskNumber(this.account_number)}`;
  }

  get bankDetails(): string {
    return [this.destination_institution_name, this.maskedAccountNumber].filter(Boolean).join('-');
  }

  get displayValue(): string {
    return `${this.name} - ${Account.maskNumber(this.account_number)}`;
  }

  serialize(): Omit<WireRecipientRecord, 'id'> & { id?: string } {
    const { type: _type, ...address } = this.address.toJSON();
    const { id, name, routing_number, account_number, created_at, destination_institution_name } = this;
    return { id, name, address, routing_number, account_number, created_at, destination_institution_name };
  }
}
