import type { FastifyInstance } from 'fastify';

const NO_FIELDS = { type: 'object', nullable: true, additionalProperties: false };

/** Rejects query parameters and body fields that aren't in the route's schemas. Without a schema, none are allowed. */
export function rejectUnknownFields(api: FastifyInstance): void {
  api.addHook('onRoute', (route) => {
    const hasBody = ![route.method].flat().some((method) => ['GET', 'HEAD'].includes(method));
    route.schema = { querystring: NO_FIELDS, ...(hasBody && { body: NO_FIELDS }), ...route.schema };
  });
}
