import { SPANISH_SETTINGS, SPANISH_TEXTS } from './spanish.ts';

/** Which files there are, by product and locale, and where the newest lies. */
export const MANIFEST = {
  app: { es: { state: 'enabled', latest: 'app/es/1' } },
  fi: { es: { state: 'enabled', latest: 'fi/es/1' } },
};

/** Fluent files by their path. */
export const FILES: Record<string, string> = {
  // The English texts that this institution words in its own way. The application has all others.
  'app/default': '',
  'app/es/1': SPANISH_TEXTS,
  'fi/es/1': SPANISH_SETTINGS,
};
