import { logFirebaseEvent } from '@/analytics';
import { useL10n } from '@/l10n';
import { useLinkDrawer } from '@/ui/drawers';
import { KebabButton } from '@/ui/tooltip';
import { useServiceLinks } from './useServiceLinks';

/** The menu of what the bank does for an account. */
export function AccountServices({ id }: { id: string }) {
  const { l10n } = useL10n();
  const links = useServiceLinks(id);
  const drawer = useLinkDrawer({ title: l10n.getString('account-service-title-short', null, 'Services'), links });
  if (links.length === 0) {
    return null;
  }
  return (
    <KebabButton
      accessibilityLabel={l10n.getString('account-service-title-verbose', null, 'Account services')}
      accessibilityHint={l10n.getString('account-service-hint', null, 'Manage account services')}
      onPress={() => {
        drawer.open();
        logFirebaseEvent('tap_kebab');
      }}
    />
  );
}
