import { fetchApi } from '@/api/fetchApi';
import { utils } from '@/library';
import { buildConfiguration } from '@/platform/buildConfiguration';
import { pushMessaging } from '@/platform/pushMessaging';
import { readTokenResponse, type TokenResponse } from '../slices/session';
import { API as PUSH_API, UNREGISTERED } from './pushRequests';
import { API as TOKEN_API } from './tokenRequests';

// What the bank has to hear when a member is forgotten here. The device is clean by then, and waits for none of it.

type AccessToken = Pick<TokenResponse, 'access_token' | 'secret'>;

/** Longer than the bank takes to answer, and shorter than members look at the screen after they have left. */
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

/** For the member who is signed in. Rejects when the bank has kept their token. */
export async function revokeAccess(tokens: AccessToken): Promise<void> {
  // The request about messages is signed with the token, which goes all the same when that one fails or hangs.
  await Promise.race([unregisterPushToken(tokens).catch(() => {}), utils.delay(PATIENCE_MS)(undefined)]);
  await deleteToken(tokens);
}

/** For a member whose session was only saved, and has to be renewed before it can sign anything. */
export async function revokeSavedAccess(refresh_token: string): Promise<void> {
  const { url, options } = TOKEN_API.refresh({ refresh_token });
  const reply = await fetchApi(url, options);
  await revokeAccess(readTokenResponse(await reply.json()));
}
