import type { Action } from '../../requests/action';
import { paramsToQuery } from '../../requests/queryText';

export const API = {
  /** Fetches all limits if `type` is undefined. */
  fetch: (type?: string): Action => ({
    url: type && type !== 'all' ? `limits?${paramsToQuery({ type })}` : 'limits',
    options: { method: 'GET' },
  }),
};
