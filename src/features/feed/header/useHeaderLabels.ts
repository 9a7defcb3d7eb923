/*
 * Translates the header's icon labels and the two hints of the message center. It returns both
 * hints, with and without unread threads, so the caller has to choose the one that applies.
 */
import { useL10n } from '@/l10n';

export function useHeaderLabels() {
  const { t } = useL10n();
  return {
    logoutLabel: t('feed-header-icon-label-logout', 'Log out'),
    switchLabel: t('feed-header-icon-label-switch', 'Switch profile'),
    chatLabel: t('feed-header-icon-label-chat', 'Chat'),
    messageLabel: t('feed-header-icon-label-message-center', 'Message center'),
    messageHintThreads: t('feed-header-icon-hint-message-center-threads', 'You have unread messages'),
    messageHintNoThreads: t(
      'feed-header-icon-hint-message-center-no-threads',
      'Send secure messages to our support team',
    ),
  };
}
