import { StyleSheet } from 'react-native';
import { useL10n } from '@/l10n';
import { Button } from '@/ui/buttons/Button';
import { FormScreen } from '@/ui/screens/FormScreen';
import { TextComponent } from '@/ui/text/TextComponent';
import { PartnerBadge } from '../wizards/PartnerBadge';
import { Step } from '../wizards/Step';
import { useAcknowledgeDrawer } from '../wizards/useAcknowledgeDrawer';

/** Explains the service. The member goes on once they know who answers for it. */
export function BillsharkInstructions({ transitionTo }: { transitionTo(): void }) {
  const { t } = useL10n();
  const drawer = useAcknowledgeDrawer('Billshark', transitionTo);
  return (
    <FormScreen footer={<Button label={t('billshark-button-got-it', 'Got it')} onPress={drawer.open} />}>
      <PartnerBadge icon="receipt" />
      <TextComponent h3 black centered accessibilityRole="header" style={styles.title}>
        {t('billshark-title-instructions', 'Let Billshark lower your bills')}
      </TextComponent>
      <TextComponent p1 centered style={styles.summary}>
        {t(
          'billshark-description-instructions',
          'The bill negotiating experts can typically lower your bill 85% of the time',
        )}
      </TextComponent>
      <Step
        iconName="file-text1"
        headerText={t('billshark-title-step-submit', 'Submit a bill')}
        description={t(
          'billshark-description-step-submit',
          "Use your phone's camera to take a picture of your bill or upload a screenshot.",
        )}
      />
      <Step
        iconName="phone"
        headerText={t('billshark-title-step-negotiate', 'Billshark negotiates for you')}
        description={t(
          'billshark-description-step-negotiate',
          'The Billshark experts deal with the hassle of negotiating directly with your provider.',
        )}
      />
      <Step
        iconName="dollar-sign"
        headerText={t('billshark-title-step-split', 'Split the savings')}
        description={t(
          'billshark-description-step-split',
          'Billshark takes 40% of the savings for their hard work. You only pay Billshark if they save you money.',
        )}
      />
    </FormScreen>
  );
}

const styles = StyleSheet.create({ title: { marginBottom: 8 }, summary: { marginBottom: 8 } });
