import type { Action } from '@/library';
import { device } from '@/platform/device';

/** What the messaging service calls a device that it doesn't reach. */
export const UNREGISTERED = 'unregistered';

export const API = {
  /** Where the bank's messages reach the member who signs it, or, unless `active`, reach them no more. */
  register: (registration_id: string, active: boolean): Action => ({
    url: 'push_devices',
    options: {
      method: 'POST',
      payload: { active, registration_id, cloud_message_type: 'FCM', type: device.systemName },
    },
  }),
};
