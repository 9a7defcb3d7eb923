/*
 * Shows a translated text in the standard page layout for a member who has no cards to manage.
 */
import { useL10n } from '@/l10n';
import { PAGE } from '@/ui/screens/page';
import { TextComponent } from '@/ui/text/TextComponent';

export function CardControlsEmptyList() {
  const { t } = useL10n();
  return (
    <TextComponent p1 dark style={PAGE}>
      {t('card-controls-empty', 'You have no cards available for management in mobile banking at this time.')}
    </TextComponent>
  );
}
