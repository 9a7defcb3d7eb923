import { negotiateLanguages } from '@fluent/langneg';
import { createDeepEqualSelector } from '@/library';
import { getDeviceLocale } from '@/platform/deviceLocale';
import { DEFAULT_LOCALE, type FtlFile, type StateWithL10n, selectLocale, selectResources } from './slice';

/** The Fluent source text of each locale, in the order in which texts are looked up. */
export type FtlStack = (readonly [localeCode: string, data: string])[];

/** Returns the matching locales in order of preference. */
export function negotiateLocales(
  deviceLocale: string | undefined,
  storedLocale: string,
  available: string[],
): string[] {
  // `negotiateLanguages` can't parse every locale of a phone, such as "es-419", so the language alone is requested too.
  const language = deviceLocale?.split(/[-_]/)[0];
  const requested = [deviceLocale, language, storedLocale].filter((locale) => locale !== undefined);
  return negotiateLanguages(requested, available, { defaultLocale: 'en' });
}

/** Memoised: the locale of the phone is only read again after the stored locale or files have changed. */
export const selectFluentParams = createDeepEqualSelector(
  [(state: StateWithL10n) => selectResources(state).ftlFiles, selectLocale],
  (ftlFiles: Record<string, FtlFile>, storedLocale): { ftlStack: FtlStack; localeCodes: string[] } => {
    const available = Object.keys(ftlFiles).filter((localeCode) => localeCode !== DEFAULT_LOCALE);
    const localeCodes = negotiateLocales(getDeviceLocale(), storedLocale, available);
    const ftlStack = [...localeCodes, DEFAULT_LOCALE].map(
      (localeCode) => [localeCode, ftlFiles[localeCode]?.data ?? ''] as const,
    );
    return { ftlStack, localeCodes };
  },
);
