import type { Action } from '@/library';
import { buildConfiguration } from '@/platform/buildConfiguration';

/** Sent as the device id of the first attempt. The server then returns the MFA devices instead of sending a code. */
export const SKIP_CHALLENGE_ID = 'skip_challenge';

interface PasswordFields {
  username?: string;
  password?: string;
  one_time_password?: string;
  device_id?: string;
}

/** Requests for an access token. The response is a `TokenResponse`. */
export const API = {
  authenticate: (fields: PasswordFields): Action => ({
    url: 'tokens/',
    options: {
      method: 'POST',
      payload: {
        grant_type: 'password',
        client_id: buildConfiguration.CLIENT_ID,
        scope: 'openid read write write:preferences read:profile',
        ...fields,
      },
    },
  }),
  refresh: (fields: { refresh_token: string | null }): Action => ({
    url: 'tokens/',
    options: {
      method: 'POST',
      payload: { grant_type: 'refresh_token', client_id: buildConfiguration.CLIENT_ID, ...fields },
    },
  }),
};
