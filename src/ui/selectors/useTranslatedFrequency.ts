import { useL10n } from '@/l10n';
import { kebabify } from '@/ui/text/kebabify';

/** Gives a function that writes a frequency, such as "Every two weeks", in the member's language. */
export function useTranslatedFrequency(): (frequency: string | null | undefined) => string {
  const { t } = useL10n();
  return (frequency) => (frequency ? t(`account-label-frequency-${kebabify(frequency)}`, frequency) : '');
}
