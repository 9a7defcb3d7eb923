import { useL10n } from '@/l10n';
import { kebabify } from './kebabify';

const AMOUNT = /\$[\d,]+(\.\d+)?/;

/**
 * Returns a function that translates the English messages of validation rules and requests, which are created without
 * access to translations. Messages without a translation, such as the bank's own, are returned unchanged.
 */
export function useTranslatedSentence(): (english: string) => string {
  const { l10n, t } = useL10n();
  return (english) => {
    const [amount = ''] = AMOUNT.exec(english) ?? [];
    const id = `sentence-${kebabify(english.replace(amount, ''))}`;
    return l10n.getBundle(id) ? t(id, english, { amount }) : english;
  };
}
