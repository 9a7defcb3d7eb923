import type { FastifyInstance } from 'fastify';
import type { Bank } from '../bank.ts';

/** The routes of one subject, below the API root. */
export type Area = (api: FastifyInstance, bank: Bank) => void;

declare module 'fastify' {
  interface FastifyContextConfig {
    /**
     * Who may ask: "member" needs a signed request of a signed-in member and is the default, "anyone" needs nothing, and
     * "both" answers a member with more than the others.
     */
    access?: 'member' | 'anyone' | 'both';
    /** The versions of the API that the route speaks, where it isn't the usual one alone. */
    apiVersion?: string | string[];
  }

  interface FastifyRequest {
    /** The signed-in member, once the signature has been checked. */
    memberId?: string;
  }
}

/** The server's simple error body. */
export function refusal(id: string, message: string): { id: string; message: string } {
  return { id, message };
}
