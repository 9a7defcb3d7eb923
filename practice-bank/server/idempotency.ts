import type { FastifyInstance, FastifyRequest } from 'fastify';
import { type Clock, DAY_MS } from './clock.ts';

interface Answer {
  status: number;
  body: unknown;
}

interface Booking {
  /** Time of the first request with the idempotency key. The key expires after a day. */
  at: number;
  /** Method, URL and body of the first request. A different request with the same key is rejected. */
  request: string;
  /** Response to the first request. Undefined after an error other than 400, which makes the key available again. */
  answer: Promise<Answer | undefined>;
  settle(answer: Answer | undefined): void;
}

function describe({ method, url, body }: FastifyRequest): string {
  return JSON.stringify([method, url, body]);
}

/** Status code of a payment that the bank rejects. A retry with the same key receives the same error response. */
const REFUSED = 400;

/** Processes a request with an idempotency key only once. Retries within a day receive the first response. */
export function replayIdempotentResponses(api: FastifyInstance, clock: Clock): void {
  const bookings = new Map<string, Booking>();
  const find = (id: string) => {
    const booking = bookings.get(id);
    return booking && clock.now().getTime() - booking.at < DAY_MS ? booking : undefined;
  };
  const begun = new WeakMap<FastifyRequest, string>();

  api.addHook('preHandler', async (request, reply) => {
    const key = request.headers['idempotency-key'];
    if (!key || !['POST', 'PUT'].includes(request.method)) {
      return;
    }
    const id = `${request.memberId}:${key}`;
    // After an error other than 400, one of the waiting retries is processed, and the others wait for its response.
    for (let earlier = find(id); earlier; earlier = find(id)) {
      if (earlier.request !== describe(request)) {
        const description = 'This payment may already have been posted.';
        return reply.code(409).send({ errors: [{ code: 'idempotency_key_reused', description }], warnings: [] });
      }
      const answer = await earlier.answer;
      if (answer) {
        return reply.code(answer.status).type('application/json').send(answer.body);
      }
    }
    const { promise, resolve } = Promise.withResolvers<Answer | undefined>();
    bookings.set(id, { at: clock.now().getTime(), request: describe(request), answer: promise, settle: resolve });
    begun.set(request, id);
  });

  api.addHook('onSend', async (request, reply, body) => {
    const id = begun.get(request);
    if (!id) {
      return;
    }
    const booking = bookings.get(id);
    const isJudged = reply.statusCode < 300 || reply.statusCode === REFUSED;
    if (!isJudged) {
      bookings.delete(id);
    }
    booking?.settle(isJudged ? { status: reply.statusCode, body } : undefined);
  });
}
