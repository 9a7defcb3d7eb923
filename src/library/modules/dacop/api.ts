import type { Action } from '../../requests/action';
import { ADDRESSES } from '../../requests/undocumentedAddresses';

export const API = {
  /** Each address lets its member in once. */
  fetchLink: (): Action => ({ url: ADDRESSES.accountOpening, options: { method: 'GET', disableCaching: true } }),
};
