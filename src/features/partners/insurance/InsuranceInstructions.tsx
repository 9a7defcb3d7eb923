import { StyleSheet } from 'react-native';
import { Button } from '@/ui/buttons/Button';
import { FormScreen } from '@/ui/screens/FormScreen';
import { TextComponent } from '@/ui/text/TextComponent';
import { PartnerBadge } from '../wizards/PartnerBadge';
import { Step } from '../wizards/Step';
import { useAcknowledgeDrawer } from '../wizards/useAcknowledgeDrawer';

/** Explains the service. The member goes on once they know who answers for it. */
export function InsuranceInstructions({ transitionTo }: { transitionTo(): void }) {
  const drawer = useAcknowledgeDrawer('Lemonade', transitionTo);
  return (
    <FormScreen footer={<Button label="Got It" onPress={drawer.open} />}>
      <PartnerBadge icon="umbrella" />
      <TextComponent h3 black centered accessibilityRole="header" style={styles.title}>
        Forget Everything You Know About Insurance
      </TextComponent>
      <TextComponent p1 centered style={styles.summary}>
        30 second quote. Killer prices. Big heart.
      </TextComponent>
      <Step
        iconName="file-text1"
        headerText="Get a quote in a few taps"
        description="We'll confirm your information and get you a quote in seconds right here in the app. Like the quote? Take out your policy right here too."
      />
      <Step
        iconName="dollar-sign"
        headerText="Unconflicted claims"
        description="Unlike any other insurance company, Lemonade gains nothing by delaying or denying claims (they take a flat fee!), so they handle and pay as many claims instantly as possible."
      />
      <Step
        iconName="smile"
        headerText="Feel good doing it"
        description="In addition to protecting yourself, as a Public Benefit Corporation and certified B-Corp, Lemonade Inc. donates unclaimed premiums to great causes."
      />
    </FormScreen>
  );
}

const styles = StyleSheet.create({ title: { marginBottom: 8 }, summary: { marginBottom: 8 } });
