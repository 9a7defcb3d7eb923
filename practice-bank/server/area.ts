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

/** The routes of one subject, below the API root. */
export type Area = (api: Api, bank: Bank) => void;

declare module 'fastify' {
  interface FastifyContextConfig {
    /**
     * Who may ask: "member" needs a signed request of a signed-in member and is the default, "anyone" needs nothing, and
     * "both" answers a member with more than the others.
     */
    access?: 'member' | 'anyone' | 'both';
    /**
     * What a member of a business must be allowed to do; a function where it depends on what they ask for. With one that
     * moves money, a POST needs an idempotency key.
     */
    right?: Right | ((request: FastifyRequest) => Right | undefined);
    /** The versions of the API that the route speaks, where it isn't the usual one alone. */
    apiVersion?: string | string[];
  }

  interface FastifyRequest {
    /** The signed-in member, once the signature has been checked, and otherwise empty. */
    memberId: string;
  }
}
