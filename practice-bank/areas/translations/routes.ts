/*
 * Answers with the manifest, or with one Fluent file as plain text, found by everything after
 * `/translations/`, slashes included.
 */
import type { Area } from '../../server/area.ts';
import { FILES, MANIFEST } from './records.ts';

export const translations: Area = (api) => {
  api.get('/translations/manifest', { config: { access: 'anyone' } }, async () => MANIFEST);

  api.get<{ Params: { '*': string } }>(
    '/translations/*',
    { config: { access: 'anyone' } },
    async ({ params: { '*': path } }, reply) => {
      const file = FILES[path];
      // Only undefined means not found, so a file without text is still sent.
      return file === undefined ? reply.callNotFound() : reply.type('text/plain; charset=utf-8').send(file);
    },
  );
};
