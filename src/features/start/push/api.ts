/*
 * Builds the request that sends a push token to the bank, with the permission state as `active`.
 */
import type { Action } from '@/library';
import { device } from '@/platform/device';

export const API = {
  register: (registration_id: string, active: boolean): Action => ({
    url: 'push_devices',
    options: {
      method: 'POST',
      payload: { active, registration_id, cloud_message_type: 'FCM', type: device.systemName },
    },
  }),
};
