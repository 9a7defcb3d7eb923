import { negotiateLanguages } from '@fluent/langneg';
import { createDeepEqualSelector } from '@/library';
import { getDeviceLocale } from '@/platform/deviceLocale';
import { DEFAULT_LOCALE, type FtlFile, type StateWithL10n, selectLocale, selectResources } from './slice';

/** The locales in whose order a text is looked up, each with its Fluent source text. */
export type FtlStack = (readonly [localeCode: string, data: string])[];

/** Which of the available locales serve the member, best first. */
export function negotiateLocales(
  deviceLocale: string | undefined,
  storedLocale: string,
  available: string[],
): string[] {
  // A phone may add a part that the negotiation can't read, as in "es-419": then the language alone counts.
  const language = deviceLocale?.split(/[-_]/)[0];
  const requested = [deviceLocale, language, storedLocale].filter((locale) => locale !== undefined);
  return negotiateLanguages(requested, available, { defaultLocale: 'en' });
}

/** The phone's language is read again only when the stored locale or the stored files have changed. */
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
