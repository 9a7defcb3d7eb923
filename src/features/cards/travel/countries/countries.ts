import english from 'i18n-iso-countries/langs/en.json';
import spanish from 'i18n-iso-countries/langs/es.json';
import french from 'i18n-iso-countries/langs/fr.json';
import chinese from 'i18n-iso-countries/langs/zh.json';
import { formatUtils } from '@/library';

export interface Country {
  /** ISO country code, such as "US". */
  id: string;
  flag: string;
  label: string;
}

/** Country names by code, in the order of selection. */
export type ChosenCountries = Readonly<Record<string, string>>;

type Names = Record<string, string | string[]>;

/** Common names for countries with a long official name in English. */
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

/** Returns all countries except the excluded ones. Names are in English if the language isn't supported. */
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
