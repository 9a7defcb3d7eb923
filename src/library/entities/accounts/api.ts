import type { AccountRecord } from '../../models/AccountRecord';
import type { Action } from '../../requests/action';
import type { AccountSort } from './groups';

/** What account requests are answered with: several records, or a single one. */
export type AccountsReply = { accounts: AccountRecord[] } | { account: AccountRecord };

export interface AccountSortingReply {
  account_sorting?: AccountSort[];
}

/** What the member tells about an account at another institution. */
interface ExternalAccountForm {
  accountNumber: string;
  routingNumber: string;
  productType: string;
  accountPurpose: string;
  description?: string;
}

/** The bank may have to ask its core system first. */
const FETCH_OPTIONS = { method: 'GET', timeoutMilliseconds: 90_000 };

export const API = {
  fetch: (accountId: string): Action => ({ url: `accounts/${accountId}/`, options: FETCH_OPTIONS }),
  /** With force, the bank doesn't answer from what it remembers, as after a payment. */
  fetchAll: (isForced = false): Action => ({
    url: isForced ? 'accounts/?force_update=true' : 'accounts/',
    options: FETCH_OPTIONS,
  }),
  sorting: (): Action => ({ url: 'accounts/sorting', options: { method: 'GET' } }),
  updateOne: (accountId: string, payload: Partial<AccountRecord>): Action => ({
    url: `accounts/${accountId}`,
    options: { method: 'PUT', payload },
  }),
  /** Only what is linked from elsewhere can go. */
  unlink: (accountId: string): Action => ({
    url: `accounts/${accountId}`,
    options: { method: 'DELETE', isJsonResponse: false },
  }),
  /** Asks the bank to take up the accounts that the member has just linked through a partner. */
  verifyAccountsAdded: (): Action => ({ url: 'accounts/verify', options: { method: 'POST', payload: {} } }),
  addExternalAccount: (form: ExternalAccountForm): Action => ({
    url: 'accounts',
    options: {
      method: 'POST',
      payload: {
        account_number: form.accountNumber,
        routing_number: form.routingNumber,
        product_type: form.productType,
        account_purpose: form.accountPurpose,
        agreement: true,
        ...(form.description && { description: form.description }),
      },
    },
  }),
};
