import type { FastifyInstance } from 'fastify';
import type { Disturbance, Disturbances } from './disturbances.ts';
import type { LoggedRequest } from './requestLog.ts';

/** What a test can tell the bank and ask of it. */
export interface Control {
  disturbances: Disturbances;
  log: LoggedRequest[];
  complaints: string[];
}

export function serveControl(server: FastifyInstance, { disturbances, log, complaints }: Control): void {
  server.get('/control/requests', async () => log);
  server.get('/control/complaints', async () => [
    ...complaints,
    ...disturbances.filter(({ struck }) => struck === 0).map(({ path }) => `was never asked for ${path}`),
  ]);
  server.post<{ Body: Disturbance }>('/control/disturbances', async ({ body }, reply) => {
    disturbances.push({ ...body, struck: 0 });
    return reply.code(204).send();
  });
}
