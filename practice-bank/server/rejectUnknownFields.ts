import type { FastifyInstance } from 'fastify';

const NO_FIELDS = { type: 'object', nullable: true, additionalProperties: false };

/** A route takes what its schemas name. Without one it takes nothing. */
export function rejectUnknownFields(api: FastifyInstance): void {
  api.addHook('onRoute', (route) => {
    const hasBody = ![route.method].flat().some((method) => ['GET', 'HEAD'].includes(method));
    route.schema = { querystring: NO_FIELDS, ...(hasBody && { body: NO_FIELDS }), ...route.schema };
  });
}
