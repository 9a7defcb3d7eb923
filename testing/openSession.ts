import { type Action, createIdempotencyKey } from '@/library';
import { selectAuthdFetchApi } from '@/store/slices/session';
import { createTestStore, signIn } from './renderApp';

/**
 * Signs in a member of the practice bank. Returns a function that sends a request and returns the response's status and
 * text.
 */
export async function openSession(username: string) {
  const store = createTestStore();
  await signIn(store, username);
  const fetchApi = selectAuthdFetchApi(store.getState());
  return async (url: string, method = 'GET', payload?: object): Promise<[status: number, text: string]> => {
    const idempotencyKey = method === 'POST' ? createIdempotencyKey() : undefined;
    const options: Action['options'] = { method, payload, idempotencyKey };
    const reply = await fetchApi(url, options).catch((error) => error.response);
    return [reply.status, JSON.stringify(await reply.json().catch(() => null))];
  };
}
