import { LINE_LENGTH, splitMemo } from '../entities/wires/formatMemos';
import type { WireRecipient } from '../entities/wires/WireRecipient';
import type { WireRecord } from '../entities/wires/wire';
import { apiHttpClient } from '../http/ApiHttpClass';
import { createIdempotencyKey } from '../requests/idempotency';
import { centsToDollars, type Dollars, dollarsToCents } from '../utils/money';

interface WireFields extends Partial<Omit<WireRecord, 'amount'>> {
  amount: Dollars;
  idempotencyKey?: string;
}

/** Error messages for users who may not see wires. `getPendingWires` then returns an empty list. */
const ACCESS_DENIED_MESSAGES: readonly unknown[] = [
  'Not found.',
  'You do not have permission to perform this action.',
  'User role does not have authorization for this action.',
];

/** Formats the recipient's city, for which a wire has no separate field, such as "Vergennes, VT 05491 US". */
function formatThirdAddressLine(
  address: Pick<WireRecord, 'city' | 'region_code' | 'postal_code' | 'country_code'>,
): string {
  const { city, region_code, postal_code, country_code } = address;
  return `${city ?? ''}, ${region_code ?? ''} ${postal_code ?? ''} ${country_code ?? ''}`.slice(0, LINE_LENGTH);
}

/** A wire transfer. `amount` is in dollars, but in cents in the server's record. */
export class Wire {
  static readonly ALL_PENDING_STATUSES = {
    Submitted: 'End user submitted a wire',
    Rejected: 'Rejected by staff',
    Canceled: 'Rejected by an additional holder',
  } as const;
  static readonly BUSINESS_ONLY_PENDING_STATUSES = {
    'Pending dual approval': 'Additional account holder needs to approve the wire',
    'Rejected approval': 'Dual approval rejected the wire',
  } as const;
  static readonly splitMemo = splitMemo;

  readonly id?: string;
  readonly from_account?: string;
  readonly amount: Dollars = 0;
  readonly beneficiary_name?: string;
  readonly beneficiary_address_1?: string | null;
  readonly beneficiary_address_2?: string | null;
  readonly beneficiary_address_3?: string | null;
  readonly city?: string | null;
  readonly region_code?: string | null;
  readonly postal_code?: string | null;
  readonly country_code: string;
  readonly to_account_routing_number?: string;
  readonly to_account_number?: string;
  readonly memo_1?: string | null;
  readonly memo_2?: string | null;
  readonly memo_3?: string | null;
  readonly memo_4?: string | null;
  readonly wire_reason?: string | null;
  readonly template_name?: string | null;
  readonly state?: string | null;
  readonly display_state?: string | null;
  readonly created_at?: string;
  readonly processed_at?: string | null;
  idempotencyKey?: string;

  constructor(fields: WireFields) {
    Object.assign(this, fields);
    this.country_code = fields.country_code || 'US';
  }

  static deserialize({ amount = 0, ...record }: WireRecord): Wire {
    return new Wire({ ...record, amount: centsToDollars(amount) });
  }

  /** Fetches the latest wires from an account. */
  static async getPendingWires(accountId: string): Promise<Wire[]> {
    const params = { account_uuid: accountId };
    try {
      const { wires } = await apiHttpClient.fetch<{ wires?: WireRecord[] }>('wires', { params });
      if (!Array.isArray(wires)) {
        throw new Error('Could not fetch wires');
      }
      return wires.map(Wire.deserialize);
    } catch (reason) {
      if (ACCESS_DENIED_MESSAGES.includes(reason)) {
        return [];
      }
      throw reason;
    }
  }

  /** Returns the possible states of a personal member's wire, with their descriptions. */
  static getConsumerPendingStatuses(): [status: string, meaning: string][] {
    return Object.entries(Wire.ALL_PENDING_STATUSES);
  }

  /** Returns the possible states of a business's wire, including those of its approval, with their descriptions. */
  static getBusinessPendingStatuses(): [status: string, meaning: string][] {
    const { Submitted, ...ends } = Wire.ALL_PENDING_STATUSES;
    return Object.entries({ Submitted, ...Wire.BUSINESS_ONLY_PENDING_STATUSES, ...ends });
  }

  to({ name, address, routing_number, account_number }: WireRecipient): this {
    return Object.assign(this, {
      beneficiary_name: name,
      beneficiary_address_1: address.street_address,
      beneficiary_address_2: address.street_address_2,
      beneficiary_address_3: formatThirdAddressLine(address),
      to_account_routing_number: routing_number,
      to_account_number: account_number,
    });
  }

  newWirePayload() {
    return {
      from_account: this.from_account,
      amount: dollarsToCents(this.amount),
      beneficiary_name: this.beneficiary_name,
      beneficiary_address_1: this.beneficiary_address_1,
      beneficiary_address_2: this.beneficiary_address_2,
      beneficiary_address_3: this.beneficiary_address_3 || formatThirdAddressLine(this),
      to_account_routing_number: this.to_account_routing_number,
      to_account_number: this.to_account_number,
      memo_1: this.memo_1,
      memo_2: this.memo_2,
      memo_3: this.memo_3,
      memo_4: this.memo_4,
      wire_reason: this.wire_reason,
    };
  }

  /**
   * Sends the wire. Retries use the same idempotency key, so that the bank sends it only once.
   *
   * @deprecated Use `usePaymentRequest`, which also handles a lost response.
   */
  submit(): Promise<unknown> {
    this.idempotencyKey ??= createIdempotencyKey();
    const headers = { 'Idempotency-Key': this.idempotencyKey };
    return apiHttpClient.fetch('wires', { method: 'POST', headers }, this.newWirePayload());
  }
}
