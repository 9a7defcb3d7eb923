import type { Action } from '../../requests/action';
import { URLS } from '../../requests/undocumentedAddresses';

export const API = {
  /** Not cached, because each URL can be opened only once. */
  fetchLink: (): Action => ({ url: URLS.accountOpening, options: { method: 'GET', disableCaching: true } }),
};
