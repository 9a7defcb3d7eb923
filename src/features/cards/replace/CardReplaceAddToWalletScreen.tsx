/*
 * Shows a message about the digital wallet during a card replacement and leads on to the card's
 * details. The card's id arrives as a route parameter and is passed on unchanged; the card itself
 * is not loaded here.
 */
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { ScreenProps } from '@/hooks/navigation/routes';
import { useNavigate } from '@/hooks/navigation/useNavigate';
import { useL10n } from '@/l10n';
import { Button } from '@/ui/buttons/Button';
import { FormScreen } from '@/ui/screens/FormScreen';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';

/**
 * Adds this screen to the shared map of route parameters, so that ScreenProps and navigation calls
 * for it are type-checked.
 */
declare module '@/hooks/navigation/routes' {
  interface ScreenParameters {
    CardReplaceAddToWallet: { id: string };
  }
}

/** Informs the member that the digital wallet works until the replacement card arrives. */
export function CardReplaceAddToWalletScreen({ route }: ScreenProps<'CardReplaceAddToWallet'>) {
  const { t } = useL10n();
  // Uses replace rather than navigate, so that going back from the card's details doesn't return
  // to this message.
  const { replace } = useNavigate();
  const { top } = useSafeAreaInsets();
  // The screen has no header component, so the box adds the safe area's top inset as a margin to
  // stay clear of the status bar.
  return (
    <FormScreen
      footer={
        <Button
          type="primaryTransparentNoBorder"
          label={t('not-now', 'Not now')}
          onPress={() => replace('CardDetails', { id: route.params.id })}
        />
      }
    >
      <View style={[styles.box, { marginTop: top }]}>
        <TextComponent h4 bold neverRed accessibilityRole="header">
          {t('screen-title-replace-card-wallet', 'Good news!')}
        </TextComponent>
        <TextComponent p1 dark>
          {t(
            'replace-card-wallet-description',
            'You can still use this card with your digital wallet in stores and online as a secure way to pay even before your new card arrives.',
          )}
        </TextComponent>
        <TextComponent p1 dark>
          {t(
            'replace-card-wallet-description-continued',
            'Your digital wallet will automatically update with the new card number.',
          )}
        </TextComponent>
      </View>
    </FormScreen>
  );
}

const styles = StyleSheet.create({
  box: { gap: 16, padding: 20, borderRadius: 12, backgroundColor: Colors.PRIMARY_MIX_WHITE_80 },
});
