/*
 * Shows a short note that there are no templates, with a button whose label, type and action come
 * from the caller.
 */
import { StyleSheet, View } from 'react-native';
import { useL10n } from '@/l10n';
import { Button, type ButtonProps } from '@/ui/buttons/Button';
import { noOrphanWords } from '@/ui/text/noOrphanWords';
import { TextComponent } from '@/ui/text/TextComponent';

/**
 * The style is set after the spread and is not among the accepted props, so the button keeps the
 * full width.
 */
export function NoTemplates(button: Pick<ButtonProps, 'type' | 'label' | 'onPress'>) {
  const { t } = useL10n();
  return (
    <View style={styles.content}>
      <TextComponent p1 dark centered>
        {noOrphanWords(t('wire-template-description-none', "You don't have any templates set up yet."))}
      </TextComponent>
      <Button {...button} style={styles.wholeRow} />
    </View>
  );
}

const styles = StyleSheet.create({ content: { gap: 24, paddingVertical: 24 }, wholeRow: { width: '100%' } });
