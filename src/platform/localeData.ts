/** Adds a part of `Intl` that the script runtime lacks, when something first asks for it. */
function addLazyLocaleData(name: string, load: () => void): void {
  if (name in Intl) {
    return;
  }
  const get = () => {
    Reflect.deleteProperty(Intl, name);
    load();
    return Reflect.get(Intl, name);
  };
  Object.defineProperty(Intl, name, { configurable: true, get });
}

/** Gives the formatters of texts what they expect of a locale. Loading it all would delay the first screen. */
export function installLocaleData(): void {
  addLazyLocaleData('getCanonicalLocales', () => require('@formatjs/intl-getcanonicallocales/polyfill.js'));
  addLazyLocaleData('Locale', () => require('@formatjs/intl-locale/polyfill.js'));
  addLazyLocaleData('PluralRules', () => {
    // The rules overlook what nothing has asked for yet, and without it they fail for any locale but "en" and "es".
    Reflect.get(Intl, 'getCanonicalLocales');
    Reflect.get(Intl, 'Locale');
    require('@formatjs/intl-pluralrules/polyfill.js');
    require('@formatjs/intl-pluralrules/locale-data/en.js');
    require('@formatjs/intl-pluralrules/locale-data/es.js');
  });
}
