import { StyleSheet } from 'react-native';
import { useL10n } from '@/l10n';
import { Button } from '@/ui/buttons/Button';
import { FormScreen } from '@/ui/screens/FormScreen';
import { TextComponent } from '@/ui/text/TextComponent';
import { PartnerBadge } from '../wizards/PartnerBadge';
import { Step } from '../wizards/Step';
import { useAcknowledgeDrawer } from '../wizards/useAcknowledgeDrawer';

/** Explains the service. The member goes on once they know who answers for it. */
export function InsuranceInstructions({ transitionTo }: { transitionTo(): void }) {
  const { t } = useL10n();
  const drawer = useAcknowledgeDrawer('Lemonade', transitionTo);
  return (
    <FormScreen footer={<Button label={t('insurance-button-got-it', 'Got It')} onPress={drawer.open} />}>
      <PartnerBadge icon="umbrella" />
      <TextComponent h3 black centered accessibilityRole="header" style={styles.title}>
        {t('insurance-title-instructions', 'Forget Everything You Know About Insurance')}
      </TextComponent>
      <TextComponent p1 centered style={styles.summary}>
        {t('insurance-description-instructions', '30 second quote. Killer prices. Big heart.')}
      </TextComponent>
      <Step
        iconName="file-text1"
        headerText={t('insurance-title-quick-quote', 'Get a quote in a few taps')}
        description={t(
          'insurance-description-quick-quote',
          "We'll confirm your information and get you a quote in seconds right here in the app. Like the quote? Take out your policy right here too.",
        )}
      />
      <Step
        iconName="dollar-sign"
        headerText={t('insurance-title-claims', 'Unconflicted claims')}
        description={t(
          'insurance-description-claims',
          'Unlike any other insurance company, Lemonade gains nothing by delaying or denying claims (they take a flat fee!), so they handle and pay as many claims instantly as possible.',
        )}
      />
      <Step
        iconName="smile"
        headerText={t('insurance-title-causes', 'Feel good doing it')}
        description={t(
          'insurance-description-causes',
          'In addition to protecting yourself, as a Public Benefit Corporation and certified B-Corp, Lemonade Inc. donates unclaimed premiums to great causes.',
        )}
      />
    </FormScreen>
  );
}

const styles = StyleSheet.create({ title: { marginBottom: 8 }, summary: { marginBottom: 8 } });
