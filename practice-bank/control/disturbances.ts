import { setTimeout as wait } from 'node:timers/promises';
import type { FastifyInstance, FastifyRequest } from 'fastify';

/** A fault that the bank simulates for matching requests. */
export interface Disturbance {
  /** URL of the affected requests, relative to the API root and with its query string. */
  path: string;
  method?: string;
  /** Maximum number of affected requests. 1 if undefined. */
  times?: number;
  /** Delay before the bank processes the request. */
  delayMs?: number;
  /** True if the bank doesn't process the request until `goOn()` is called. */
  isHeld?: boolean;
  /** Response that is sent instead of processing the request. A string body is sent as is, others as JSON. */
  answer?: { status: number; body?: unknown; headers?: Record<string, string> };
  /**
   * "refused" closes the connection before the request is processed, "cut" afterwards. "silent" processes the request
   * but never responds.
   */
  connection?: 'refused' | 'silent' | 'cut';
}

/** A disturbance with its current state. `struck` is the number of affected requests. */
interface ConfiguredDisturbance extends Disturbance {
  struck: number;
  /** Resolves when `goOn` is called. */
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

/** Closes the connection of each "refused" request. Returns the simulated faults of the other requests. */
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

/** Withholds the responses of "silent" and "cut" requests. Registered after the hook that stores them for retries. */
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
