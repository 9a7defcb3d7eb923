/*
 * Serves home screen promotions in three steps: the text of a slot, its image, and the address it
 * leads to. The first two record a visit under the slot id, `token` and `ts`. The third answers
 * only if that visit is on record, so a client has to repeat the same values it used before.
 */
import { readFile } from 'node:fs/promises';
import { join } from 'node:path';
import type { Area } from '../../server/area.ts';
import { createHttpError } from '../../server/refusals.ts';
import { BY_ID, COUNT, fields, type Schema, type ValueOf } from '../../server/schemas.ts';
import { findPromotion } from './records.ts';

// Jest loads this file as a CommonJS module, in which `import.meta.dirname` is undefined.
const BANNER = join(import.meta.dirname ?? __dirname, 'banner.png');

const BASE_36: Schema<string> = { type: 'string', pattern: '^[0-9a-z]+$' };
const VISIT = fields({ token: BASE_36, ts: COUNT });
const schema = { params: BY_ID, querystring: VISIT };

export const promotions: Area = (api) => {
  const visits = new Set<string>();
  // A token can't contain a space, so it can't run into `ts`: token `k3x` and ts 17 give a key
  // that ends in `k3x 17`.
  const describe = (id: string, { token, ts }: ValueOf<typeof VISIT>) => `${id} ${token} ${ts}`;

  api.get('/promotions/:id/', { schema }, async ({ params, query }) => {
    visits.add(describe(params.id, query));
    // An unfilled slot gets an empty object here, not a 404.
    return findPromotion(params.id)?.target ?? {};
  });

  api.get('/promotions/:id/image/', { schema }, async ({ params, query }, reply) => {
    visits.add(describe(params.id, query));
    return reply.type('image/png').send(await readFile(BANNER));
  });

  // The destination is only available if the promotion was requested before, with the same `token` and `ts`.
  api.get('/promotions/:id/destination/', { schema }, async ({ params, query }) => {
    const promotion = findPromotion(params.id);
    if (!promotion || !visits.has(describe(params.id, query))) {
      throw createHttpError(404, 'promotion_not_found', 'This promotion was not shown.');
    }
    return promotion.destination;
  });
};
