/*
 * Installs the server's handlers for unknown routes and for thrown errors. Both can append to the
 * caller's array, which must stay the same object for the test to see the entries.
 */
import type { FastifyError, FastifyInstance } from 'fastify';
import { createErrorBody } from '../server/refusals.ts';

/** Logs requests to unknown URLs and internal errors, and adds them to `complaints` for the test. */
export function setServerErrorHandlers(api: FastifyInstance, complaints: string[]): void {
  const complain = (text: string) => {
    complaints.push(text);
    console.error(`\n*** The practice bank ${text} ***\n`);
  };
  api.setNotFoundHandler((request, reply) => {
    complain(`has no ${request.method} ${request.url}`);
    return reply.code(404).send(createErrorBody('not_found', 'There is nothing at this address.'));
  });
  api.setErrorHandler<FastifyError & { body?: object }>((error, request, reply) => {
    // A plain exception has no `statusCode`, so it counts as 500 and is reported below. A refusal
    // such as 404 is only answered.
    const { statusCode = 500, body = createErrorBody('failed', error.message) } = error;
    if (statusCode >= 500) {
      complain(`failed at ${request.method} ${request.url}: ${error.stack}`);
    }
    return reply.code(statusCode).send(body);
  });
}
