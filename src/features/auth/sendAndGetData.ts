import type { SendOptions, useRequestWithFeedback } from '@/library';

type Send = ReturnType<typeof useRequestWithFeedback>['send'];

/** Returns the response as a promise. Rejects if the request fails or the session ends. */
export function sendAndGetData<Data>(send: Send, options: SendOptions<Data>): Promise<Data> {
  return new Promise((resolve, reject) => {
    const tooLate = () => reject(new Error('The session has ended.'));
    send({ ...options, onSuccess: resolve }).then(tooLate, reject);
  });
}
