import { useL10n } from '@/l10n';
import { kebabify } from '@/ui/text/kebabify';

/** Matches "5th and 20th" and "5th and last day". */
const TWO_DAYS = /^(\d+)[a-z]+ and (?:(\d+)[a-z]+|last day)$/;

/** Returns a function that translates a frequency, such as "Every two weeks". */
export function useTranslatedFrequency(): (frequency: string | null | undefined) => string {
  const { t } = useL10n();
  return (frequency) => {
    if (!frequency) {
      return '';
    }
    const [, first, second = 'last'] = TWO_DAYS.exec(frequency) ?? [];
    // A general translation for pairs of days that have no translation of their own.
    const general = first ? t('account-label-frequency-two-days', frequency, { first, second }) : frequency;
    return t(`account-label-frequency-${kebabify(frequency)}`, general);
  };
}
