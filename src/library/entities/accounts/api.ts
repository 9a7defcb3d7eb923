import type { AccountRecord } from '../../models/AccountRecord';
import type { Action } from '../../requests/action';
import type { AccountSort } from './groups';

export type AccountsReply = { accounts: AccountRecord[] } | { account: AccountRecord };

export interface AccountSortingReply {
  account_sorting?: AccountSort[];
}

interface ExternalAccountForm {
  accountNumber: string;
  routingNumber: string;
  productType: string;
  accountPurpose: string;
  description?: string;
}

/** Long timeout, because the bank may have to query its core banking system. */
const FETCH_OPTIONS = { method: 'GET', timeoutMilliseconds: 90_000 };

export const API = {
  fetch: (accountId: string): Action => ({ url: `accounts/${accountId}/`, options: FETCH_OPTIONS }),
  /** `isForced` bypasses the bank's cache, for example after a payment. */
  fetchAll: (isForced = false): Action => ({
    url: isForced ? 'accounts/?force_update=true' : 'accounts/',
    options: FETCH_OPTIONS,
  }),
  sorting: (): Action => ({ url: 'accounts/sorting', options: { method: 'GET' } }),
  updateOne: (accountId: string, payload: Partial<AccountRecord>): Action => ({
    url: `accounts/${accountId}`,
    options: { method: 'PUT', payload },
  }),
  /** Only external accounts can be unlinked. */
  unlink: (accountId: string): Action => ({
    url: `accounts/${accountId}`,
    options: { method: 'DELETE', isJsonResponse: false },
  }),
  /** Adds the accounts that the member has just linked through a third-party provider. */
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
