/*
 * Checks a push registration against a schema and echoes it back without storing it.
 */
import type { Area } from '../../server/area.ts';
import { FLAG, fields, oneOf, type Schema } from '../../server/schemas.ts';

/**
 * Refuses an empty id and the literal word `unregistered`, so neither can pass for a registration.
 */
const REGISTRATION: Schema<string> = { type: 'string', minLength: 1, not: { const: 'unregistered' } };

const PUSH_DEVICE = fields({
  active: FLAG,
  registration_id: REGISTRATION,
  cloud_message_type: oneOf('FCM'),
  type: oneOf('ios', 'android', 'web'),
});

/** Accepts registrations for push notifications. The practice bank doesn't send any. */
export const pushDevices: Area = (api) => {
  api.post('/push_devices', { schema: { body: PUSH_DEVICE } }, async ({ body }) => body);
};
