/** Adds a polyfill for a missing part of `Intl`, which is only loaded on first use. */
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

/** Installs the `Intl` polyfills for translated texts. Loading all of them at once would delay the first screen. */
export function installLocaleData(): void {
  addLazyLocaleData('getCanonicalLocales', () => require('@formatjs/intl-getcanonicallocales/polyfill.js'));
  addLazyLocaleData('Locale', () => require('@formatjs/intl-locale/polyfill.js'));
  addLazyLocaleData('PluralRules', () => {
    // The `PluralRules` polyfill needs `getCanonicalLocales` and `Locale`, but doesn't load their polyfills. Without
    // them, it only works for "en" and "es".
    Reflect.get(Intl, 'getCanonicalLocales');
    Reflect.get(Intl, 'Locale');
    require('@formatjs/intl-pluralrules/polyfill.js');
    require('@formatjs/intl-pluralrules/locale-data/en.js');
    require('@formatjs/intl-pluralrules/locale-data/es.js');
  });
}
