import { useL10n } from '@/l10n';

/** Returns the title with the number of pending payments. 0 is omitted, because the bank may not have responded yet. */
export function usePendingTitle(count: number): string {
  const { t } = useL10n();
  return t('dual-approvals-title-pending', count > 0 ? `Pending approvals (${count})` : 'Pending approvals', { count });
}
