import type { FastifyInstance } from 'fastify';

/** Scripts in a browser can't set `date` and `user-agent`, so the web build sends them in custom headers. */
const RENAMED_HEADERS = { 'x-practice-date': 'date', 'x-practice-user-agent': 'user-agent' };

/** Adds CORS headers, so that the web build can call the bank from another origin. */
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
