import { useL10n } from '@/l10n';
import { kebabify } from './kebabify';

const AMOUNT = /\$[\d,]+(\.\d+)?/;

/**
 * Gives a function that writes in the member's language what a rule or a request found out where no translations are at
 * hand, such as "Required". Texts without a translation, such as the bank's own, stay as they are.
 */
export function useTranslatedSentence(): (english: string) => string {
  const { l10n, t } = useL10n();
  return (english) => {
    const [amount = ''] = AMOUNT.exec(english) ?? [];
    const id = `sentence-${kebabify(english.replace(amount, ''))}`;
    return l10n.getBundle(id) ? t(id, english, { amount }) : english;
  };
}
