/*
 * Shows a kebab button that opens a drawer with the account's service links, as long as
 * useServiceLinks returns at least one.
 */
import { logFirebaseEvent } from '@/analytics';
import { useL10n } from '@/l10n';
import { useLinkDrawer } from '@/ui/drawers';
import { KebabButton } from '@/ui/tooltip';
import { useServiceLinks } from './useServiceLinks';

export function AccountServices({ id }: { id: string }) {
  const { t } = useL10n();
  const links = useServiceLinks(id);
  const drawer = useLinkDrawer({ title: t('account-service-title-short', 'Services'), links });
  // This return has to stay below the hooks, because React needs the same hook calls on each
  // render.
  if (links.length === 0) {
    return null;
  }
  return (
    <KebabButton
      accessibilityLabel={t('account-service-title-verbose', 'Account services')}
      accessibilityHint={t('account-service-hint', 'Manage account services')}
      onPress={() => {
        drawer.open();
        logFirebaseEvent('tap_kebab');
      }}
    />
  );
}
