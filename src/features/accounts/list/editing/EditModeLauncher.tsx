/*
 * Shows the menu button in the header of the account list, which opens a drawer with the two edit
 * modes. The choice is passed to `setMode`, and the button is then removed until editing ends.
 */
import { useL10n } from '@/l10n';
import { useOptionDrawer } from '@/ui/drawers';
import { Icon } from '@/ui/icon/Icon';
import { Colors } from '@/ui/theme/Colors';
import { KebabButton } from '@/ui/tooltip';
import { EditMode } from './changes';

/**
 * `setMode` is a prop because the navigator renders the header outside the provider of the edit
 * mode, where the context would only have its default functions.
 */
export function EditModeLauncher({ setMode }: { setMode(mode: EditMode): void }) {
  const { t } = useL10n();
  const { open } = useOptionDrawer({
    title: t('account-list-title-short-edit-mode', 'Account display settings'),
    options: [
      {
        id: EditMode.FAVORITE,
        title: t('account-list-label-title-favorite-accounts', 'Favorite accounts'),
        description: t(
          'account-list-label-description-favorite-accounts',
          'Favorited accounts appear at the top of your account list.',
        ),
        icon: <Icon aria-hidden icon="star" size={20} color={Colors.PRIMARY} />,
      },
      {
        id: EditMode.HIDE,
        title: t('account-list-label-title-hide-accounts', 'Hide accounts'),
        description: t(
          'account-list-label-description-hide-accounts',
          'Hidden accounts appear at the bottom of your account list.',
        ),
        icon: <Icon aria-hidden icon="eye-off" size={20} color={Colors.PRIMARY} />,
      },
    ],
    // Each id that isn't `HIDE` counts as `FAVORITE`, so a third option would need its own case
    // here.
    onSelect: (id) => setMode(id === EditMode.HIDE ? EditMode.HIDE : EditMode.FAVORITE),
  });
  return (
    <KebabButton
      accessibilityLabel={t('account-list-title-verbose-edit-mode', 'Favorite or hide accounts')}
      accessibilityHint={t('account-list-hint-edit-mode', 'Enable or disable favorite accounts or hide accounts')}
      onPress={open}
    />
  );
}
