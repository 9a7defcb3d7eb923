import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

/** Which files there are, by product and locale, and where the newest lies. */
export const MANIFEST = {
  app: { es: { state: 'enabled', latest: 'app/es/1' } },
  fi: { es: { state: 'enabled', latest: 'fi/es/1' } },
};

const FOLDER = import.meta.dirname ?? __dirname;
const SPANISH = join(FOLDER, 'spanish');

/** Fluent files by their path. */
export const FILES: Record<string, string> = {
  // The English texts that this institution words in its own way. The application has all others.
  'app/default': '',
  // One file for each folder of the application.
  'app/es/1': readdirSync(SPANISH)
    .map((file) => readFileSync(join(SPANISH, file), 'utf8'))
    .join('\n'),
  'fi/es/1': readFileSync(join(FOLDER, 'institution.es.ftl'), 'utf8'),
};
