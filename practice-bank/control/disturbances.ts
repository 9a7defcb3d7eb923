import { setTimeout as wait } from 'node:timers/promises';
import type { FastifyInstance, FastifyRequest } from 'fastify';

/** What the bank does wrong with a request. */
export interface Disturbance {
  /** Below the API root, as the application writes it. */
  path: string;
  method?: string;
  /** How many requests it strikes; one when absent. */
  times?: number;
  /** How late the bank turns to the request. */
  delayMs?: number;
  /** What it says instead of doing what was asked. A text is sent as it is. */
  answer?: { status: number; body?: unknown };
  /** "refused" is dropped before the request is taken; "silent" does what was asked and never answers. */
  connection?: 'refused' | 'silent';
}

export interface Disturbances {
  add(disturbance: Disturbance): void;
  /** The disturbance that strikes this request, which uses up one of its times. */
  take(method: string, path: string): Disturbance | undefined;
}

export function createDisturbances(): Disturbances {
  const waiting: (Disturbance & { times: number })[] = [];
  return {
    add: (disturbance) => {
      waiting.push({ times: 1, ...disturbance });
    },
    take: (method, path) => {
      const found = waiting.find((one) => one.times > 0 && one.path === path && (one.method ?? method) === method);
      if (found) {
        found.times -= 1;
      }
      return found;
    },
  };
}

/** Strikes requests before the bank looks at them. What it leaves to the end is returned for `silence`. */
export function disturb(api: FastifyInstance, disturbances: Disturbances, pathOf: (request: FastifyRequest) => string) {
  const struck = new WeakMap<FastifyRequest, Disturbance>();

  api.addHook('onRequest', async (request, reply) => {
    const disturbance = disturbances.take(request.method, pathOf(request));
    if (disturbance) {
      struck.set(request, disturbance);
    }
    await wait(disturbance?.delayMs);
    if (disturbance?.connection === 'refused') {
      reply.hijack();
      request.raw.socket.destroy();
    }
  });

  api.addHook('preValidation', async (request, reply) => {
    const answer = struck.get(request)?.answer;
    if (answer) {
      const { status, body = '' } = answer;
      return reply
        .code(status)
        .type('application/json')
        .send(typeof body === 'string' ? body : JSON.stringify(body));
    }
  });
  return struck;
}

/** Registered after everything that books, so that a silent bank has done its work. */
export function silence(api: FastifyInstance, struck: WeakMap<FastifyRequest, Disturbance>): void {
  api.addHook('onSend', async (request) => {
    if (struck.get(request)?.connection === 'silent') {
      await new Promise(() => {});
    }
  });
}
