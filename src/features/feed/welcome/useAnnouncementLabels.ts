/*
 * Supplies the translated texts for the feed announcement: its close button's label and hint, and
 * the More and Less labels.
 */
import { useL10n } from '@/l10n';

export function useAnnouncementLabels() {
  const { t } = useL10n();
  return {
    closeLabel: t('feed-announcement-label-close', 'Close announcement'),
    closeHint: t('feed-announcement-hint-close', 'Close this announcement'),
    overflowMore: t('feed-announcement-label-overflow-more', 'More'),
    overflowLess: t('feed-announcement-label-overflow-less', 'Less'),
  };
}
