/*
 * Shows a fixed, translated text in a tinted box. It takes no props and has no button, so it
 * informs the member without starting anything.
 */
import { StyleSheet, View } from 'react-native';
import { useL10n } from '@/l10n';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';

/** Callout about adding cards to a digital wallet. */
export function CardControlsFooter() {
  const { t } = useL10n();
  return (
    <View style={styles.callout}>
      <TextComponent p1 semiBold neverRed>
        {t('card-controls-callout-title', 'Digital wallets')}
      </TextComponent>
      <TextComponent p1 dark>
        {t(
          'card-controls-callout-description',
          'Add your card to your digital wallet and use them anytime in stores or in apps.',
        )}
      </TextComponent>
    </View>
  );
}

/**
 * The box has no top margin, so the space above it must come from whatever precedes it.
 */
const styles = StyleSheet.create({
  callout: {
    gap: 8,
    marginHorizontal: 20,
    marginBottom: 20,
    padding: 20,
    borderRadius: 12,
    backgroundColor: Colors.PRIMARY_MIX_WHITE_80,
  },
});
