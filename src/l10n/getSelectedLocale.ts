interface Translations {
  bundles: Iterable<{ locales: readonly string[] }>;
}

/** Returns the language of the displayed texts, such as "es". Defaults to "en" without translations. */
export function getSelectedLocale({ bundles }: Translations): string {
  const [bundle] = bundles;
  return bundle?.locales[0]?.split('-')[0] || 'en';
}
