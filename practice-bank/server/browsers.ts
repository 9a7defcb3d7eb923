import type { FastifyInstance } from 'fastify';

/** A browser can't set these headers, so the application sends them under names of its own. */
const RENAMED_HEADERS = { 'x-practice-date': 'date', 'x-practice-user-agent': 'user-agent' };

/** Lets the browser build of the application talk to the bank from another origin. */
export function allowBrowsers(server: FastifyInstance): void {
  server.addHook('onRequest', async (request, reply) => {
    for (const [renamed, name] of Object.entries(RENAMED_HEADERS)) {
      if (request.headers[renamed]) {
        request.headers[name] = request.headers[renamed];
      }
    }
    reply.header('access-control-allow-origin', '*');
    reply.header('access-control-expose-headers', 'date');
    if (request.method === 'OPTIONS') {
      reply.header('access-control-allow-methods', 'GET, POST, PUT, PATCH, DELETE');
      reply.header('access-control-allow-headers', request.headers['access-control-request-headers'] ?? '*');
      reply.header('access-control-max-age', '600');
      return reply.code(204).send();
    }
  });
}
