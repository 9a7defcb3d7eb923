/*
 * Builds a drawer with an entry for each SEC code that has a description. The empty array makes
 * `flatMap` skip the other codes, which would otherwise appear as a title without an explanation.
 */
import { useL10n } from '@/l10n';
import { modules } from '@/library';
import { type DrawerController, useDetailsDrawer } from '@/ui/drawers';

/** Returns the drawer that explains the transaction types (SEC codes) of ACH payments. */
export function useLearnSecCodesDrawer(): DrawerController {
  const { t } = useL10n();
  const suffix = t('ach-details-sec-codes-learn-suffix', 'payment');
  const details = modules.achPayments.useSECCodes().flatMap((code) => {
    const description = modules.achPayments.getFluentIdForSECCode(code);
    return description
      ? { title: `${code} ${suffix}`, description: t(description.id, description.english), padding: 'loose' as const }
      : [];
  });
  return useDetailsDrawer({ title: t('ach-details-sec-codes-learn-drawer-title', 'SEC Codes'), details });
}
