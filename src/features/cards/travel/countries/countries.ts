import english from 'i18n-iso-countries/langs/en.json';
import spanish from 'i18n-iso-countries/langs/es.json';
import french from 'i18n-iso-countries/langs/fr.json';
import chinese from 'i18n-iso-countries/langs/zh.json';
import { formatUtils } from '@/library';

export interface Country {
  /** Two upper-case letters. */
  id: string;
  flag: string;
  label: string;
}

/** The names of countries by their codes, in the order in which they were chosen. */
export type ChosenCountries = Readonly<Record<string, string>>;

type Names = Record<string, string | string[]>;

/** Where the official English name isn't the one that a traveller looks for. */
const SHORT_NAMES: Names = {
  CN: 'China',
  GM: 'Gambia',
  IR: 'Iran',
  MK: 'North Macedonia',
  PS: 'Palestine',
  RU: 'Russia',
  TW: 'Taiwan',
  TZ: 'Tanzania',
};

const NAMES: Record<string, Names | undefined> = {
  en: { ...english.countries, ...SHORT_NAMES },
  es: spanish.countries,
  fr: french.countries,
  zh: chinese.countries,
};

/** All countries that a card may travel to, named in that language, or in English where we don't speak it. */
export function listCountries(language: string, excludedCodes: readonly string[] = []): Country[] {
  return Object.entries(NAMES[language] ?? NAMES.en ?? {}).flatMap(([id, names]) => {
    const [label] = [names].flat();
    return label && !excludedCodes.includes(id) ? { id, flag: formatUtils.getFlagEmoji(id), label } : [];
  });
}

export function toggleCountry(countries: ChosenCountries, { id, label }: Omit<Country, 'flag'>): ChosenCountries {
  const { [id]: chosen, ...others } = countries;
  return chosen === undefined ? { ...countries, [id]: label } : others;
}
