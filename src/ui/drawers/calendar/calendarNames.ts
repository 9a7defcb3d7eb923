import { getSelectedLocale } from '@/l10n';

const LANGUAGES = ['en', 'es', 'fr'];

/** Timestamps of one week from Sunday to Saturday, for formatting the weekday names. */
const SAMPLE_WEEKDAYS = Array.from({ length: 7 }, (_, weekday) => Date.UTC(2024, 0, 7 + weekday));

type Bundles = Iterable<{ locales: readonly string[] }>;

/** Returns functions that format months and days in the member's language, or in English if unsupported. */
export function createCalendarNames(bundles: Bundles) {
  const language = getSelectedLocale({ bundles });
  const locale = LANGUAGES.includes(language) ? language : 'en';
  const createFormat = (options: Intl.DateTimeFormatOptions) => {
    const formatter = new Intl.DateTimeFormat(locale, { ...options, timeZone: 'UTC' });
    return (day: string | number) => formatter.format(new Date(day));
  };
  const nameWeekday = createFormat({ weekday: 'short' });
  return {
    nameMonth: createFormat({ month: 'long', year: 'numeric' }),
    nameDay: createFormat({ weekday: 'long', month: 'long', day: 'numeric' }),
    weekdays: SAMPLE_WEEKDAYS.map((day) => nameWeekday(day).slice(0, 2)),
  };
}
