/*
 * Describes the requests for wires and wire recipients without sending them; the hooks hand these
 * functions on as the `action` of a request. What the member entered passes through `buildNewWire`
 * or `WireRecipient` first, which give the payload its final shape.
 */
import type { Action } from '../../requests/action';
import { createIdempotencyKey } from '../../requests/idempotency';
import { paramsToQuery } from '../../requests/queryText';
import { buildNewWire, type WireFormValues } from './newWire';
import { WireRecipient } from './WireRecipient';
import type { NewWireRecipient } from './wire';

export const API = {
  fetchRecent: (accountId: string): Action => ({
    url: `wires?${paramsToQuery({ account_uuid: accountId })}`,
    options: { method: 'GET' },
  }),
  /** Each call creates another wire. To retry a wire, send the same action again. */
  submit: (wire: WireFormValues): Action => ({
    url: 'wires',
    options: { method: 'POST', payload: buildNewWire(wire), idempotencyKey: createIdempotencyKey() },
  }),
  saveWireRecipient: (recipient: NewWireRecipient): Action => ({
    url: 'wire_recipients/',
    options: { method: 'POST', payload: new WireRecipient(recipient).serialize() },
  }),
  listWireRecipients: (): Action => ({ url: 'wire_recipients/', options: { method: 'GET' } }),
  // Encoding keeps the id within one path segment: `a/b` becomes `a%2Fb`.
  deleteWireRecipient: (id: string): Action => ({
    url: `wire_recipients/${encodeURIComponent(id)}/`,
    options: { method: 'DELETE', isJsonResponse: false },
  }),
};
