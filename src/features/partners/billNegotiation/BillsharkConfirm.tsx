/*
 * Tells the member that a bill has been submitted and offers to submit another or to close the
 * form. It keeps no state and sends nothing, so both buttons just call the parent.
 */
import { StyleSheet, View } from 'react-native';
import { useL10n } from '@/l10n';
import { Button } from '@/ui/buttons/Button';
import { FormScreen } from '@/ui/screens/FormScreen';
import { TextComponent } from '@/ui/text/TextComponent';
import { PartnerBadge } from '../wizards/PartnerBadge';

interface BillsharkConfirmProps {
  /**
   * The form's values aren't available here, so whoever holds them has to clear them in this
   * callback.
   */
  resetForm(): void;
  closeForm(): void;
}

export function BillsharkConfirm({ resetForm, closeForm }: BillsharkConfirmProps) {
  const { t } = useL10n();
  // Handed to `FormScreen` separately from the texts, so the buttons aren't part of the block that
  // is centred.
  const footer = (
    <View style={styles.buttons}>
      <Button label={t('billshark-button-another', 'Submit Another Bill')} onPress={resetForm} />
      <Button type="primaryTransparent" label={t('billshark-button-close', 'Close')} onPress={closeForm} />
    </View>
  );
  return (
    <FormScreen footer={footer}>
      <View style={styles.texts}>
        <TextComponent h2 black centered accessibilityRole="header">
          {t('billshark-title-submitted', 'Bill In Review')}
        </TextComponent>
        <PartnerBadge icon="receipt" />
        <TextComponent p1 bold black centered>
          {t('billshark-label-submitted', 'Congrats, the sharks are chomping!')}
        </TextComponent>
        <TextComponent p1 centered>
          {t('billshark-description-duration', 'Negotiating with providers can take up to a week.')}
        </TextComponent>
        <TextComponent p1 centered>
          {t(
            'billshark-description-submitted',
            'Your bill was successfully submitted to Billshark. You may receive communication from your provider about the negotiation.',
          )}
        </TextComponent>
      </View>
    </FormScreen>
  );
}

/**
 * `flexGrow` stretches the texts over the free height, which gives `justifyContent` room to centre
 * them; longer texts can still make the block taller.
 */
const styles = StyleSheet.create({
  texts: { flexGrow: 1, justifyContent: 'center', gap: 12 },
  buttons: { gap: 0 },
});
