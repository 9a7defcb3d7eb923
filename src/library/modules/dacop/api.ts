import type { Action } from '../../requests/action';
import { URLS } from '../../requests/undocumentedAddresses';

export const API = {
  /** Each address lets its member in once. */
  fetchLink: (): Action => ({ url: URLS.accountOpening, options: { method: 'GET', disableCaching: true } }),
};
