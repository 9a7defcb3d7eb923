import type { PropsWithChildren, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { formatUtils } from '@/library';
import type { InsurancePolicy } from '@/store/older/records';
import { Button } from '@/ui/buttons/Button';
import { BouncingDots } from '@/ui/motion/BouncingDots';
import { FormScreen } from '@/ui/screens/FormScreen';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { PartnerBadge } from '../wizards/PartnerBadge';
import { readDay } from './quoteDays';

interface InsuranceConfirmProps {
  /** "unknown" when no answer came: the policy may have been taken out. */
  activation: 'running' | 'unknown' | 'done';
  policy?: InsurancePolicy;
  effectiveDate: string;
  tryAgain(): void;
  closeForm(): void;
}

const NEWS = "You'll receive communication from Lemonade with";
const DOCUMENTS = `${NEWS} your official policy and other important information.`;

/** The first line says it all. */
export function describePolicy({ state, policy }: InsurancePolicy, effectiveDate: string): string[] {
  const id = policy ? [`Lemonade Policy ID: ${policy}`] : [];
  switch (state) {
    case 'active':
      return ['Congrats, your policy is now active!', 'Coverages are now in effect.', ...id, DOCUMENTS];
    case 'future': {
      const start = `Coverages will go into effect on ${formatUtils.longMonthDayYear(readDay(effectiveDate))}.`;
      return ['Congrats, your policy has been approved!', start, ...id, DOCUMENTS];
    }
    default:
      return [
        'Lemonade is still crunching some numbers, and your policy has not yet been activated.',
        'Coverages are not in effect.',
        `${NEWS} updates and other important information.`,
      ];
  }
}

/** What became of the policy. */
export function InsuranceConfirm({ activation, policy, effectiveDate, tryAgain, closeForm }: InsuranceConfirmProps) {
  if (activation === 'unknown') {
    return (
      <Texts
        lines={[
          'We have not heard back from Lemonade.',
          'Your policy may already be active. Try again to find out: you will not be charged twice.',
        ]}
        button={<Button label="Try again" onPress={tryAgain} />}
      />
    );
  }
  if (activation === 'running' || !policy) {
    return (
      <Texts lines={['Attempting to activate your Lemonade policy']}>
        <BouncingDots size={75} color={Colors.PRIMARY} style={styles.dots} />
      </Texts>
    );
  }
  return <Texts lines={describePolicy(policy, effectiveDate)} button={<Button label="Close" onPress={closeForm} />} />;
}

interface TextsProps extends PropsWithChildren {
  /** The first is the headline. */
  lines: string[];
  button?: ReactNode;
}

function Texts({ lines: [headline, ...others], button, children }: TextsProps) {
  return (
    <FormScreen footer={button}>
      <View aria-live="polite" style={styles.texts}>
        <PartnerBadge icon="umbrella" />
        <TextComponent h3 black centered accessibilityRole="header">
          {headline}
        </TextComponent>
        {others.map((line) => (
          <TextComponent key={line} p1 centered>
            {line}
          </TextComponent>
        ))}
        {children}
      </View>
    </FormScreen>
  );
}

const styles = StyleSheet.create({
  texts: { flexGrow: 1, justifyContent: 'center', gap: 12 },
  dots: { alignSelf: 'center', marginTop: 24 },
});
