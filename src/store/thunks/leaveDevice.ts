import { fetchApi } from '@/api/fetchApi';
import { buildConfiguration } from '@/platform/buildConfiguration';
import { pushMessaging } from '@/platform/pushMessaging';
import { readTokenResponse, type TokenResponse } from '../slices/session';
import { API as PUSH_API, UNREGISTERED } from './pushRequests';
import { API as TOKEN_API } from './tokenRequests';

// What the bank has to hear when a member is forgotten here. The device is clean by then, and waits for none of it.

type AccessToken = Pick<TokenResponse, 'access_token' | 'secret'>;

/** Rejects where no messages arrive, so that nothing has to be stopped. */
async function readRegistrationId(): Promise<string> {
  const registrationId = await pushMessaging.getToken();
  if (registrationId === UNREGISTERED) {
    throw new Error('The device gets no messages.');
  }
  return registrationId;
}

async function stopMessages(registrationId: string, { access_token: token, secret }: AccessToken): Promise<void> {
  const { url, options } = PUSH_API.register(registrationId, false);
  await fetchApi(url, { ...options, token, secret });
}

async function deleteToken({ access_token: token }: AccessToken): Promise<void> {
  const payload = { token, client_id: buildConfiguration.CLIENT_ID };
  await fetchApi('tokens', { method: 'DELETE', payload, isJsonResponse: false });
}

/** For the member who is signed in. Rejects when the bank has kept their token. */
export async function endAccess(tokens: AccessToken): Promise<void> {
  try {
    await stopMessages(await readRegistrationId(), tokens);
  } catch {
    // The token goes all the same.
  }
  await deleteToken(tokens);
}

/** For a member whose session was only saved, and has to be renewed before it can sign anything. */
export async function endSavedAccess(refresh_token: string): Promise<void> {
  const { url, options } = TOKEN_API.refresh({ refresh_token });
  const reply = await fetchApi(url, options);
  await endAccess(readTokenResponse(await reply.json()));
}
