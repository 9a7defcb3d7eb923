interface Translations {
  bundles: Iterable<{ locales: readonly string[] }>;
}

/** The language of the texts that the member sees, without its region: "es". English while no translations are there. */
export function getSelectedLocale({ bundles }: Translations): string {
  const [bundle] = bundles;
  return bundle?.locales[0]?.split('-')[0] || 'en';
}
