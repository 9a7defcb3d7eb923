import { useL10n } from '@/l10n';

/** Says how many payments wait. Without any it gives no number, as the bank may not have answered yet. */
export function usePendingTitle(count: number): string {
  const { t } = useL10n();
  return t('dual-approvals-title-pending', count > 0 ? `Pending approvals (${count})` : 'Pending approvals', { count });
}
