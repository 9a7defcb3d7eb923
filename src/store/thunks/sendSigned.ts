import { fetchApi } from '@/api/fetchApi';
import type { Action } from '@/library';
import type { AppThunk } from '../setupStore';
import { selectAuthdFetchApi, selectSessionMark } from '../slices/session';

/** Whoever asked has signed out since. What still arrives belongs to nobody who is looking at the screen. */
export class LateReplyError extends Error {
  override name = 'LateReplyError';
}

// Both resolve with the body of the reply, which is checked by whoever stores it.

export function sendSigned<Reply>({ url, options }: Action): AppThunk<Promise<Reply>> {
  return async (_dispatch, getState) => {
    const session = selectSessionMark(getState());
    const reply = selectAuthdFetchApi(getState())(url, options);
    const [body] = await Promise.allSettled([reply.then(({ json }) => json())]);
    if (selectSessionMark(getState()) !== session) {
      throw new LateReplyError(`The session ended before the reply came: ${url}`);
    }
    if (body.status === 'rejected') {
      throw body.reason;
    }
    return body.value as Reply;
  };
}

export function sendUnsigned<Reply>({ url, options }: Action): AppThunk<Promise<Reply>> {
  return async () => (await (await fetchApi(url, options)).json()) as Reply;
}
