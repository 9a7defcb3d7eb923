import { setupPracticeBank } from 'testing/practiceBank';
import { createTestStore, signIn } from 'testing/renderApp';
import type { Action } from '@/library';
import { selectAuthdFetchApi } from '@/store/slices/session';
import { ORGANISATION } from '../members/records';

setupPracticeBank();

/** Sends what the application sends, and gives the status of the answer with its text. */
async function openSession(username: string) {
  const store = createTestStore();
  await signIn(store, username);
  const fetchApi = selectAuthdFetchApi(store.getState());
  return async (url: string, method: 'GET' | 'DELETE' = 'GET'): Promise<[status: number, text: string]> => {
    const options: Action['options'] = { method };
    const reply = await fetchApi(url, options).catch((error) => error.response);
    return [reply.status, JSON.stringify(await reply.json().catch(() => null))];
  };
}

test('a planned payment that is deleted needs no approval, and who is deactivated is asked for none', async () => {
  const [carl, bruno] = [await openSession('carl'), await openSession('bruno')];
  expect(await carl('approval_requests/')).toEqual([200, expect.stringContaining('ach-scheduled-printer')]);
  await bruno('ach_payments/scheduled/ach-scheduled-printer', 'DELETE');
  expect(await carl('approval_requests/')).toEqual([200, expect.not.stringContaining('ach-scheduled-printer')]);
  await bruno(`organizations/${ORGANISATION.org_uuid}/user/colleague-carl`, 'DELETE');
  expect(await carl('approval_requests/')).toEqual([403, expect.stringContaining('user_disabled')]);
});
