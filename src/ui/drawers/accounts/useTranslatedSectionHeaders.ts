import { useL10n } from '@/l10n';
import { kebabify } from '@/ui/text/kebabify';

/** Gives a function that writes the title of a group of accounts in the member's language. */
export function useTranslatedSectionHeaders(): (title: string | null | undefined) => string {
  const { t } = useL10n();
  // "CDs" would be taken for two words.
  return (title) => (title ? t(`account-section-header-group-${kebabify(title.toLowerCase())}`, title) : '');
}
