import { useL10n } from '@/l10n';
import { kebabify } from '@/ui/text/kebabify';

/** Returns a function that translates the title of an account group. */
export function useTranslatedSectionHeaders(): (title: string | null | undefined) => string {
  const { t } = useL10n();
  // Lower case, because `kebabify` would split "CDs" into two words.
  return (title) => (title ? t(`account-section-header-group-${kebabify(title.toLowerCase())}`, title) : '');
}
