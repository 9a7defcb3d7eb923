import type { Action } from '../../requests/action';
import { paramsToQuery } from '../../requests/queryText';
import { WireRecipient } from './WireRecipient';
import type { NewWireRecipient } from './wire';

export const API = {
  fetchRecent: (accountId: string): Action => ({
    url: `wires?${paramsToQuery({ account_uuid: accountId })}`,
    options: { method: 'GET' },
  }),
  saveWireRecipient: (recipient: NewWireRecipient): Action => ({
    url: 'wire_recipients/',
    options: { method: 'POST', payload: new WireRecipient(recipient).serialize() },
  }),
  listWireRecipients: (): Action => ({ url: 'wire_recipients/', options: { method: 'GET' } }),
  deleteWireRecipient: (id: string): Action => ({
    url: `wire_recipients/${encodeURIComponent(id)}/`,
    options: { method: 'DELETE', isJsonResponse: false },
  }),
};
