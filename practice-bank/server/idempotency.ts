import type { FastifyInstance, FastifyRequest } from 'fastify';
import { type Clock, DAY_MS } from './clock.ts';

interface Answer {
  status: number;
  body: unknown;
}

interface Booking {
  /** When its key was first heard of. After a day the bank knows nothing of it. */
  at: number;
  /** What was asked for, so that a key can't be spent on something else. */
  request: string;
  /** The first answer, or nothing when the payment wasn't judged and the key is free again. */
  answer: Promise<Answer | undefined>;
  settle(answer: Answer | undefined): void;
}

function describe({ method, url, body }: FastifyRequest): string {
  return JSON.stringify([method, url, body]);
}

/** With it the bank refuses the payment itself, for good: a late copy of the request must not book it after all. */
const REFUSED = 400;

/**
 * A write with a key is judged once: whoever sends it again within a day gets the first answer again, also while that is under
 * way.
 */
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
    // Of all who waited for a request that nobody judged, only the first may try again; the others wait for that one.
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
