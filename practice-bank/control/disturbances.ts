import { setTimeout as wait } from 'node:timers/promises';
import type { FastifyInstance, FastifyRequest } from 'fastify';

/** What the bank does wrong with a request. */
export interface Disturbance {
  /** Below the API root, as the application writes it. */
  path: string;
  method?: string;
  /** How many requests it strikes at most; one when absent. */
  times?: number;
  /** How late the bank turns to the request. */
  delayMs?: number;
  /** Whether it turns to the request only when it is told to go on, however long that takes. */
  isHeld?: boolean;
  /** What it says instead of doing what was asked. A text is sent as it is. */
  answer?: { status: number; body?: unknown; headers?: Record<string, string> };
  /**
   * "refused" is dropped before the request is taken; "silent" does what was asked and never answers; "cut" does what was
   * asked and is dropped in place of an answer.
   */
  connection?: 'refused' | 'silent' | 'cut';
}

/** A disturbance that a bank was told, and how often it has struck. */
interface ConfiguredDisturbance extends Disturbance {
  struck: number;
  /** Ends when the bank is told to go on. */
  pause: Promise<void>;
  goOn(): void;
}

export type Disturbances = ConfiguredDisturbance[];

export function createDisturbance(told: Disturbance): ConfiguredDisturbance {
  let goOn = () => {};
  const pause = new Promise<void>((resolve) => {
    goOn = resolve;
  });
  return { ...told, struck: 0, pause, goOn };
}

function takeDisturbance(disturbances: Disturbances, method: string, path: string): ConfiguredDisturbance | undefined {
  const found = disturbances.find(
    (one) => one.struck < (one.times ?? 1) && one.path === path && (one.method ?? method) === method,
  );
  if (found) {
    found.struck += 1;
  }
  return found;
}

/** Drops connections before anything else has seen their request, and remembers what strikes the others. */
export function refuseConnections(
  api: FastifyInstance,
  disturbances: Disturbances,
  pathOf: (request: FastifyRequest) => string,
): WeakMap<FastifyRequest, ConfiguredDisturbance> {
  const striking = new WeakMap<FastifyRequest, ConfiguredDisturbance>();
  api.addHook('onRequest', async (request, reply) => {
    const disturbance = takeDisturbance(disturbances, request.method, pathOf(request));
    if (disturbance?.connection === 'refused') {
      reply.hijack();
      request.raw.socket.destroy();
    } else if (disturbance) {
      striking.set(request, disturbance);
    }
  });
  return striking;
}

/** Keeps requests waiting, or answers in the bank's place. */
export function disturbResponses(api: FastifyInstance, striking: WeakMap<FastifyRequest, ConfiguredDisturbance>): void {
  api.addHook('preValidation', async (request, reply) => {
    const { delayMs, isHeld, pause, answer } = striking.get(request) ?? {};
    if (isHeld) {
      await pause;
    }
    if (delayMs) {
      await wait(delayMs, undefined, { ref: false });
    }
    if (answer) {
      const { status, body = '', headers = {} } = answer;
      const text = typeof body === 'string' ? body : JSON.stringify(body);
      return reply.code(status).type('application/json').headers(headers).send(text);
    }
  });
}

/** Registered after everything that books, so that a silent bank has done its work. */
export function withholdResponses(
  api: FastifyInstance,
  striking: WeakMap<FastifyRequest, ConfiguredDisturbance>,
): void {
  api.addHook('onSend', async (request) => {
    const connection = striking.get(request)?.connection;
    if (connection === 'cut') {
      request.raw.socket.destroy();
    }
    if (connection === 'silent' || connection === 'cut') {
      await new Promise(() => {});
    }
  });
}
