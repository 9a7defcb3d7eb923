import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { Area } from '../../server/area.ts';

/** The English texts that every institution can change. */
export const translations: Area = (api) => {
  api.get('/translations/app/default', { config: { access: 'anyone' } }, async (_request, reply) =>
    reply.type('text/plain; charset=utf-8').send(readFileSync(join(import.meta.dirname, 'default.ftl'))),
  );
};
