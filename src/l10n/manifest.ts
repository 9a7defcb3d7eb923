import { createRecordReader } from '@/library';

interface ManifestEntry {
  state?: string;
  /** Where the newest file lies in the store that keeps it. */
  latest: string;
}

/** Which translation files there are, by locale: of the application's own texts, and of the institution's settings. */
export interface TranslationManifest {
  app: Record<string, ManifestEntry>;
  fi?: Record<string, ManifestEntry>;
}

const readEntry = createRecordReader<ManifestEntry>({ 'state?': 'text', latest: 'text' });

export const readManifest = createRecordReader<TranslationManifest>({
  app: { '*': readEntry },
  'fi?': { '*': readEntry },
});

export interface TranslationPath {
  localeCode: string;
  latest: string;
}

/** The files that the application reads. Its own texts come first, because the first bundle tells the language of dates. */
export function selectPaths({ app = {}, fi = {} }: Partial<TranslationManifest>): TranslationPath[] {
  const own = Object.entries(app).filter(([localeCode, { state }]) => state === 'enabled' || localeCode === 'en');
  const settings = Object.entries(fi).map(([localeCode, entry]) => [`${localeCode}-settings`, entry] as const);
  return [...own, ...settings].map(([localeCode, { latest }]) => ({ localeCode, latest }));
}
