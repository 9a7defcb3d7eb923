import type { Action } from '@/library';
import { device } from '@/platform/device';

/** Push token of a device that can't receive push notifications. */
export const UNREGISTERED = 'unregistered';

export const API = {
  /** Starts or stops push notifications to the member on this device. */
  register: (registration_id: string, active: boolean): Action => ({
    url: 'push_devices',
    options: {
      method: 'POST',
      payload: { active, registration_id, cloud_message_type: 'FCM', type: device.systemName },
    },
  }),
};
