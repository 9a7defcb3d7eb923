import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

/** Translation files by product and locale, with the path of the latest version. */
export const MANIFEST = {
  app: { es: { state: 'enabled', latest: 'app/es/1' } },
  fi: { es: { state: 'enabled', latest: 'fi/es/1' } },
};

const FOLDER = import.meta.dirname ?? __dirname;
const SPANISH = join(FOLDER, 'spanish');

/** Contents of the Fluent files, by path. */
export const FILES: Record<string, string> = {
  // English texts that this institution overrides. The application contains the defaults.
  'app/default': '',
  // Joins the files in `spanish`, one for each folder of the application.
  'app/es/1': readdirSync(SPANISH)
    .map((file) => readFileSync(join(SPANISH, file), 'utf8'))
    .join('\n'),
  'fi/es/1': readFileSync(join(FOLDER, 'institution.es.ftl'), 'utf8'),
};
