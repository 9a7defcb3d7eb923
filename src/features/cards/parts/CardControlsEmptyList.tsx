import { StyleSheet } from 'react-native';
import { useL10n } from '@/l10n';
import { COLUMN } from '@/ui/screens/page';
import { TextComponent } from '@/ui/text/TextComponent';

export function CardControlsEmptyList() {
  const { t } = useL10n();
  return (
    <TextComponent p1 dark style={styles.text}>
      {t('card-controls-empty', 'You have no cards available for management in mobile banking at this time.')}
    </TextComponent>
  );
}

const styles = StyleSheet.create({ text: { ...COLUMN, paddingHorizontal: 20 } });
