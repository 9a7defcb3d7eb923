import { useL10n } from '@/l10n';

export function useAnnouncementLabels() {
  const { l10n } = useL10n();
  return {
    closeLabel: l10n.getString('feed-announcement-label-close', null, 'Close announcement'),
    closeHint: l10n.getString('feed-announcement-hint-close', null, 'Close this announcement'),
    overflowMore: l10n.getString('feed-announcement-label-overflow-more', null, 'More'),
    overflowLess: l10n.getString('feed-announcement-label-overflow-less', null, 'Less'),
  };
}
