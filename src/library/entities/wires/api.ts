import type { Action } from '../../requests/action';
import { paramsToQuery } from '../../requests/queryText';

export const API = {
  fetchRecent: (accountId: string): Action => ({
    url: `wires?${paramsToQuery({ account_uuid: accountId })}`,
    options: { method: 'GET' },
  }),
  listWireRecipients: (): Action => ({ url: 'wire_recipients/', options: { method: 'GET' } }),
};
