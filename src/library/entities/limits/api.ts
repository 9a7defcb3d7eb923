import type { Action } from '../../requests/action';
import { paramsToQuery } from '../../requests/queryText';

export const API = {
  /** All types when none is named. */
  fetch: (type?: string): Action => ({
    url: type && type !== 'all' ? `limits?${paramsToQuery({ type })}` : 'limits',
    options: { method: 'GET' },
  }),
};
