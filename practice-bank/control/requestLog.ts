import type { FastifyInstance, FastifyRequest } from 'fastify';

/** One request that reached the bank. */
export interface LoggedRequest {
  method: string;
  /** Below the API root, with the query. */
  path: string;
  /** Names in lower case. */
  headers: Record<string, string>;
  body: unknown;
}

/** Writes down every request whose body could be read, before anything is done with it. */
export function logRequests(
  api: FastifyInstance,
  log: LoggedRequest[],
  pathOf: (request: FastifyRequest) => string,
): void {
  api.addHook('preValidation', async (request) => {
    const headers = Object.entries(request.headers).map(([name, value]) => [name, String(value)]);
    log.push({
      method: request.method,
      path: pathOf(request),
      headers: Object.fromEntries(headers),
      body: request.body ?? null,
    });
  });
}
