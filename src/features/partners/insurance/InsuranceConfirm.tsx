/*
 * Shows how the activation of an insurance policy is going: in progress, without an answer, or
 * finished. The parent owns the activation and passes its state in; this screen only chooses the
 * texts and the button, and calls back for a retry or to close. The three outcomes share one
 * layout, `Texts`, which sets the first line as the headline. `getPolicyTexts` is exported so that
 * the same wording can be used outside this screen.
 */
import type { PropsWithChildren, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { type Translate, useL10n } from '@/l10n';
import { formatUtils } from '@/library';
import type { InsurancePolicy } from '@/store/older/records';
import { Button } from '@/ui/buttons/Button';
import { BouncingDots } from '@/ui/motion/BouncingDots';
import { FormScreen } from '@/ui/screens/FormScreen';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { PartnerBadge } from '../wizards/PartnerBadge';
import { toDay } from './quoteDays';

interface InsuranceConfirmProps {
  /** "unknown" after a lost response: the policy may be active. */
  activation: 'running' | 'unknown' | 'done';
  /**
   * Needed for the final texts. While it is missing, the screen keeps showing progress, even if
   * `activation` is `done`.
   */
  policy?: InsurancePolicy;
  effectiveDate: string;
  tryAgain(): void;
  closeForm(): void;
}

/** Returns the texts about a new policy. The first one is the headline, and the message of the toast. */
export function getPolicyTexts({ state, policy }: InsurancePolicy, effectiveDate: string, t: Translate): string[] {
  // An empty array when there is no ID, so that spreading it below adds no line at all.
  const id = policy ? [t('insurance-label-policy-id', `Lemonade Policy ID: ${policy}`, { policy })] : [];
  const documents = t(
    'insurance-description-documents',
    "You'll receive communication from Lemonade with your official policy and other important information.",
  );
  switch (state) {
    case 'active':
      return [
        t('insurance-title-active', 'Congrats, your policy is now active!'),
        t('insurance-description-active', 'Coverages are now in effect.'),
        ...id,
        documents,
      ];
    // Approved but not yet in effect, which is why this is the one case that uses the effective
    // date.
    case 'future': {
      const date = formatUtils.longMonthDayYear(toDay(effectiveDate));
      return [
        t('insurance-title-approved', 'Congrats, your policy has been approved!'),
        t('insurance-description-approved', `Coverages will go into effect on ${date}.`, { date }),
        ...id,
        documents,
      ];
    }
    // Any state other than `active` and `future` lands here, so an unfamiliar one is never
    // announced as cover. The policy ID and the promise of official documents are left out.
    default:
      return [
        t(
          'insurance-title-inactive',
          'Lemonade is still crunching some numbers, and your policy has not yet been activated.',
        ),
        t('insurance-description-inactive', 'Coverages are not in effect.'),
        t(
          'insurance-description-updates',
          "You'll receive communication from Lemonade with updates and other important information.",
        ),
      ];
  }
}

/** Outcome of activating a policy, with a retry after a lost response. */
export function InsuranceConfirm({ activation, policy, effectiveDate, tryAgain, closeForm }: InsuranceConfirmProps) {
  const { t } = useL10n();
  // Must come before the check for a missing policy. A lost response may leave no policy, and the
  // member would then see the progress dots instead of the retry button.
  if (activation === 'unknown') {
    return (
      <Texts
        lines={[
          t('insurance-title-unknown', 'We have not heard back from Lemonade.'),
          t(
            'insurance-description-unknown',
            'Your policy may already be active. Try again to find out: you will not be charged twice.',
          ),
        ]}
        button={<Button label={t('insurance-button-try-again', 'Try again')} onPress={tryAgain} />}
      />
    );
  }
  // Has no button, as there is nothing to decide yet. The check also guarantees a policy for the
  // texts below.
  if (activation === 'running' || !policy) {
    return (
      <Texts lines={[t('insurance-title-activating', 'Attempting to activate your Lemonade policy')]}>
        <BouncingDots size={75} color={Colors.PRIMARY} style={styles.dots} />
      </Texts>
    );
  }
  return (
    <Texts
      lines={getPolicyTexts(policy, effectiveDate, t)}
      button={<Button label={t('insurance-button-close', 'Close')} onPress={closeForm} />}
    />
  );
}

interface TextsProps extends PropsWithChildren {
  /**
   * Needs at least a headline. The lines after it are used as React keys, so they must differ from
   * each other.
   */
  lines: string[];
  button?: ReactNode;
}

/**
 * The live region lets a screen reader announce the new texts when the activation changes.
 */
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

/**
 * `flexGrow` lets the texts fill a tall screen and sit in its middle, while longer content can
 * still grow beyond it.
 */
const styles = StyleSheet.create({
  texts: { flexGrow: 1, justifyContent: 'center', gap: 12 },
  dots: { alignSelf: 'center', marginTop: 24 },
});
