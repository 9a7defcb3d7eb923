import type { Area } from '../../server/area.ts';

interface PushDevice {
  active: boolean;
  registration_id: string;
  cloud_message_type: 'FCM';
  type: 'ios' | 'android' | 'web';
}

const PUSH_DEVICE = {
  type: 'object',
  required: ['active', 'registration_id', 'cloud_message_type', 'type'],
  additionalProperties: false,
  properties: {
    active: { type: 'boolean' },
    registration_id: { type: 'string', minLength: 1, not: { const: 'unregistered' } },
    cloud_message_type: { const: 'FCM' },
    type: { enum: ['ios', 'android', 'web'] },
  },
};

/** Takes down where the bank's messages reach a member. It sends none. */
export const pushDevices: Area = (api) => {
  api.post<{ Body: PushDevice }>('/push_devices', { schema: { body: PUSH_DEVICE } }, async ({ body }) => body);
};
