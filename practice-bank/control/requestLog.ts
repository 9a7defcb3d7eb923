import type { FastifyInstance, FastifyRequest } from 'fastify';

export interface LoggedRequest {
  method: string;
  /** URL relative to the API root, with its query string. */
  path: string;
  /** Header names are in lower case. */
  headers: Record<string, string>;
  body: unknown;
}

/** Logs each request with a valid body, even if the bank rejects it afterwards. */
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
