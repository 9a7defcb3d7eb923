import { createRecordReader } from '@/library';

interface ManifestEntry {
  state?: string;
  /** Path of the latest version of the file. */
  latest: string;
}

/** Available translation files by locale: `app` for the application's texts, `fi` for the institution's settings. */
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

/** Returns the files to download. The `app` files come first, because dates use the locale of the first bundle. */
export function selectPaths({ app = {}, fi = {} }: Partial<TranslationManifest>): TranslationPath[] {
  const own = Object.entries(app).filter(([localeCode, { state }]) => state === 'enabled' || localeCode === 'en');
  const settings = Object.entries(fi).map(([localeCode, entry]) => [`${localeCode}-settings`, entry] as const);
  return [...own, ...settings].map(([localeCode, { latest }]) => ({ localeCode, latest }));
}
