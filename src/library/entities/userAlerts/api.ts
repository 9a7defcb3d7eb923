/*
 * Builds the requests for alerts. Those with a payload pass it through formatPayload, so callers
 * can use camel case names.
 */
import type { Action } from '../../requests/action';

/** Category of an alert. Each category has its own endpoints. */
export type AlertPartition = 'transaction' | 'account' | 'loan';

/** Fields of an alert in camel case. Null is sent, undefined is omitted. */
export type AlertPayload = Record<string, unknown>;

/**
 * Turns { alertKey: 'a', rrule: undefined } into { alert_key: 'a' }. Lower-case names with
 * underscores stay as they are, so formatting twice changes nothing. The change hook relies on
 * this, because it merges formatted payloads and then passes the result to updateAlert, which
 * formats it again.
 */
export function formatPayload(payload: AlertPayload): AlertPayload {
  const given = Object.entries(payload).filter(([, value]) => value !== undefined);
  return Object.fromEntries(
    given.map(([key, value]) => [key.replace(/[A-Z]/g, (capital) => `_${capital}`).toLowerCase(), value]),
  );
}

export const API = {
  getAllPartitionAlerts: (partition: AlertPartition): Action => ({
    url: `alerts/${partition}/`,
    options: { method: 'GET' },
  }),
  getAlert: (id: string, partition: AlertPartition): Action => ({
    url: `alerts/${partition}/${id}/`,
    options: { method: 'GET' },
  }),
  createAlert: (payload: AlertPayload, partition: AlertPartition): Action => ({
    url: `alerts/${partition}/`,
    options: { method: 'POST', payload: formatPayload(payload) },
  }),
  updateAlert: (id: string, payload: AlertPayload, partition: AlertPartition): Action => ({
    url: `alerts/${partition}/${id}/`,
    options: { method: 'PUT', payload: formatPayload(payload) },
  }),
  deleteAlert: (id: string, partition: AlertPartition): Action => ({
    url: `alerts/${partition}/${id}/`,
    options: { method: 'DELETE', isJsonResponse: false },
  }),
};
