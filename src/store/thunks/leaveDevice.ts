import { fetchApi } from '@/api/fetchApi';
import { utils } from '@/library';
import { buildConfiguration } from '@/platform/buildConfiguration';
import { pushMessaging } from '@/platform/pushMessaging';
import { readTokenResponse, type TokenResponse } from '../slices/session';
import { API as PUSH_API, UNREGISTERED } from './pushRequests';
import { API as TOKEN_API } from './tokenRequests';

// Requests that revoke a member's access, after the member's data on the device has been deleted.

type AccessToken = Pick<TokenResponse, 'access_token' | 'secret'>;

/** Maximum time for unregistering push notifications. Members may close the application soon after they sign out. */
const PATIENCE_MS = 3000;

async function unregisterPushToken({ access_token: token, secret }: AccessToken): Promise<void> {
  const registrationId = await pushMessaging.getToken();
  if (registrationId !== UNREGISTERED) {
    const { url, options } = PUSH_API.register(registrationId, false);
    await fetchApi(url, { ...options, token, secret });
  }
}

async function deleteToken({ access_token: token }: AccessToken): Promise<void> {
  const payload = { token, client_id: buildConfiguration.CLIENT_ID };
  await fetchApi('tokens', { method: 'DELETE', payload, isJsonResponse: false });
}

/** Unregisters push notifications and revokes the access token. Rejects if the token wasn't revoked. */
export async function revokeAccess(tokens: AccessToken): Promise<void> {
  // Unregistering push notifications needs the token, so the token is revoked afterwards, even after an error.
  await Promise.race([unregisterPushToken(tokens).catch(() => {}), utils.delay(PATIENCE_MS)(undefined)]);
  await deleteToken(tokens);
}

/** Revokes the access of a saved profile. First requests an access token, because only the refresh token is saved. */
export async function revokeSavedAccess(refresh_token: string): Promise<void> {
  const { url, options } = TOKEN_API.refresh({ refresh_token });
  const reply = await fetchApi(url, options);
  await revokeAccess(readTokenResponse(await reply.json()));
}
