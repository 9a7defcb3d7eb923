import type {
  FastifyBaseLogger,
  FastifyInstance,
  FastifyRequest,
  RawReplyDefaultExpression,
  RawRequestDefaultExpression,
  RawServerDefault,
} from 'fastify';
import type { Bank } from '../bank.ts';
import type { Right } from './rights.ts';
import type { SchemaTypes } from './schemas.ts';

export type Api = FastifyInstance<
  RawServerDefault,
  RawRequestDefaultExpression,
  RawReplyDefaultExpression,
  FastifyBaseLogger,
  SchemaTypes
>;

/** Registers the routes of one subject below the API root. */
export type Area = (api: Api, bank: Bank) => void;

declare module 'fastify' {
  interface FastifyContextConfig {
    /** "member" (default) requires authentication, "anyone" doesn't. With "both", members receive more data. */
    access?: 'member' | 'anyone' | 'both';
    /** Permission that members of a business need for the route. No permission is needed if undefined. */
    right?: Right | ((request: FastifyRequest) => Right | undefined);
    /** Accepted values of the `api-version` header. Only the default version if undefined. */
    apiVersion?: string | string[];
  }

  interface FastifyRequest {
    /** Id of the signed-in member. Empty until the signature of the request has been verified. */
    memberId: string;
  }
}
