import { StyleSheet, View } from 'react-native';
import { useNavigate } from '@/hooks/navigation/useNavigate';
import { useL10n } from '@/l10n';
import { Button } from '@/ui/buttons/Button';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';

interface ScreenFaultProps {
  onRetry(): void;
  /** True if the header already contains a "Back" button. */
  hasHeader: boolean;
}

/** Replaces a screen that throws an error while rendering. Other screens aren't affected. */
export function ScreenError({ onRetry, hasHeader }: ScreenFaultProps) {
  const { t } = useL10n();
  const { goBack } = useNavigate();
  return (
    <View style={styles.screen}>
      <TextComponent h4 bold black centered accessibilityRole="header">
        {t('screen-error-title', 'We cannot show this page')}
      </TextComponent>
      <Button label={t('screen-error-button-retry', 'Try again')} onPress={onRetry} />
      {!hasHeader && <Button type="plain" label={t('screen-error-button-back', 'Back')} onPress={goBack} />}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'center', gap: 20, padding: 20, backgroundColor: Colors.WHITE },
});
