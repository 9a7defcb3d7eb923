import { useL10n } from '@/l10n';
import { kebabify } from '@/ui/text/kebabify';

/** "5th and 20th", or "5th and last day". */
const TWO_DAYS = /^(\d+)[a-z]+ and (?:(\d+)[a-z]+|last day)$/;

/** Gives a function that writes a frequency, such as "Every two weeks", in the member's language. */
export function useTranslatedFrequency(): (frequency: string | null | undefined) => string {
  const { t } = useL10n();
  return (frequency) => {
    if (!frequency) {
      return '';
    }
    const [, first, second = 'last'] = TWO_DAYS.exec(frequency) ?? [];
    // For days that have no text of their own.
    const general = first ? t('account-label-frequency-two-days', frequency, { first, second }) : frequency;
    return t(`account-label-frequency-${kebabify(frequency)}`, general);
  };
}
