import type { SendOptions, useRequestWithFeedback } from '@/library';

type Send = ReturnType<typeof useRequestWithFeedback>['send'];

/** What a request brings, as a promise. It rejects also when that comes too late for the member who asked. */
export function sendForResponse<Data>(send: Send, options: SendOptions<Data>): Promise<Data> {
  return new Promise((resolve, reject) => {
    const tooLate = () => reject(new Error('The session has ended.'));
    send({ ...options, onSuccess: resolve }).then(tooLate, reject);
  });
}
