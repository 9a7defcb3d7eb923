/*
 * Serves one token route for each Zelle provider. Each handler first passes `requireProvider` the
 * feature values it accepts, and only then makes up sign-in data. The feature is read on every
 * request, so a test that changes it switches providers while the bank runs.
 */
import { randomUUID } from 'node:crypto';
import { getPartnerUrl } from '../../partnerPages/servePartnerPages.ts';
import type { Area } from '../../server/area.ts';
import { createHttpError } from '../../server/refusals.ts';
import { FILLED, fields } from '../../server/schemas.ts';

/** Signs the member in to the institution's Zelle provider. Requests for other providers are rejected. */
export const zelle: Area = (api, bank) => {
  const config = { right: 'open Zelle' } as const;
  const requireProvider = (...names: unknown[]) => {
    // An unset feature is `undefined`, which matches none of the accepted values, so each route
    // then answers 404.
    if (!names.includes(bank.institution.privateRecord.features?.zelle)) {
      throw createHttpError(404, 'no_zelle', 'The institution has another provider for Zelle.');
    }
  };

  api.post('/zelle/jha/token', { config, schema: { body: fields({ device_id: FILLED }) } }, async () => {
    // A feature that is simply `true` selects this provider too.
    requireProvider(true, 'jha');
    return { jweToken: randomUUID(), fiId: 'maple-river', pId: '100317', envId: 'practice' };
  });

  const nothing = { config, schema: { body: fields({}) } };
  api.post('/zelle/fis/token', nothing, async () => {
    requireProvider('fis');
    return { preencoded_url: `${getPartnerUrl(api, 'zelle')}?session=${randomUUID()}` };
  });
  api.post('/zelle/fiserv', nothing, async () => {
    requireProvider('fiserv');
    // Encodes the reserved characters, so the query becomes
    // `INSTITUTION_ID=maple+river&KEY=a%2Bb%2Fc%3D`. Encoding it a second time would change both
    // values.
    const query = new URLSearchParams({ INSTITUTION_ID: 'maple river', KEY: 'a+b/c=' });
    return { preencoded_url: `${getPartnerUrl(api, 'zelle')}?${query}` };
  });
};
