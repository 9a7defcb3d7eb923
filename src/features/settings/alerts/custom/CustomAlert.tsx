/*
 * Draws one alert as a card, with the sentence it gets as children above a Delete button. It holds
 * no state: the list screen supplies the callback and the busy flag.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useL10n } from '@/l10n';
import { Button } from '@/ui/buttons/Button';
import { Colors } from '@/ui/theme/Colors';

interface CustomAlertProps {
  /** The sentence that describes the alert. */
  children: ReactNode;
  /**
   * Takes no id, because the list screen binds the alert's id in the closure it passes.
   */
  onDelete(): void;
  /** True while any custom alert is being deleted. */
  isDeleting: boolean;
}

/**
 * The busy flag is shared by the whole list, so one running deletion disables the button on each
 * card, not just on its own.
 */
export function CustomAlert({ children, onDelete, isDeleting }: CustomAlertProps) {
  const { t } = useL10n();
  return (
    <View style={styles.card}>
      {children}
      <Button
        type="plain"
        label={t('custom-alerts-button-delete', 'Delete')}
        accessibilityLabel={t('custom-alerts-a11y-label-delete', 'Delete this alert')}
        disabled={isDeleting}
        onPress={onDelete}
        style={styles.button}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    gap: 12,
    padding: 16,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: Colors.LIGHT_GREY,
    backgroundColor: Colors.WHITE,
  },
  button: { alignSelf: 'flex-end' },
});
