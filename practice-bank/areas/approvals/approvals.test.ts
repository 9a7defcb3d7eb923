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
  return async (url: string, method = 'GET', payload?: object): Promise<[status: number, text: string]> => {
    const options: Action['options'] = { method, payload };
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

test('whoever may use some of the accounts approves what leaves those', async () => {
  const grant = { model_str: 'merlow.DualApprovalRequest', operation: 'write', uuid: '*' };
  const payroll = { ...grant, model_str: 'merlow.Account', uuid: 'birch-payroll' };
  const carl = await openSession('carl');
  const role = { permissions: [grant, payroll], limits: {} };
  await carl(`organizations/${ORGANISATION.org_uuid}/user/colleague-noor`, 'PUT', { role });
  const noor = await openSession('noor@birchandsons.example');
  expect(await noor('approval_requests/')).toEqual([200, '{"approval_requests":[]}']);
});
