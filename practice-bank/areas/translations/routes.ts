import type { Area } from '../../server/area.ts';
import { DEFAULT_TEXTS } from './records.ts';

export const translations: Area = (api) => {
  api.get('/translations/app/default', { config: { access: 'anyone' } }, async (_request, reply) =>
    reply.type('text/plain; charset=utf-8').send(DEFAULT_TEXTS),
  );
};
