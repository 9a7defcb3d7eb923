import type { Area } from '../../server/area.ts';
import { FLAG, fields, oneOf, type Schema } from '../../server/schemas.ts';

const REGISTRATION: Schema<string> = { type: 'string', minLength: 1, not: { const: 'unregistered' } };

const PUSH_DEVICE = fields({
  active: FLAG,
  registration_id: REGISTRATION,
  cloud_message_type: oneOf('FCM'),
  type: oneOf('ios', 'android', 'web'),
});

/** Takes down where the bank's messages reach a member. It sends none. */
export const pushDevices: Area = (api) => {
  api.post('/push_devices', { schema: { body: PUSH_DEVICE } }, async ({ body }) => body);
};
