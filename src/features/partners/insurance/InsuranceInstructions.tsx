/*
 * Introduces the insurance partner with three selling points before the quote form starts, and
 * hands control back through `transitionTo` when the member continues.
 */
import { useL10n } from '@/l10n';
import { Introduction } from '../wizards/Introduction';
import { Step } from '../wizards/Step';

/**
 * Keeps no state and sends no request, so `transitionTo` is the only effect of this page. The
 * caller decides what comes next.
 */
export function InsuranceInstructions({ transitionTo }: { transitionTo(): void }) {
  const { t } = useL10n();
  // The button shares its translation key, `insurance-button-got-it`, with the explanation drawer
  // of `CoverPicker`, so a new translation changes both. The steps appear in the order in which
  // they are written here.
  return (
    <Introduction
      partner="Lemonade"
      icon="umbrella"
      title={t('insurance-title-instructions', 'Forget Everything You Know About Insurance')}
      summary={t('insurance-description-instructions', '30 second quote. Killer prices. Big heart.')}
      buttonText={t('insurance-button-got-it', 'Got It')}
      onContinue={transitionTo}
    >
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
    </Introduction>
  );
}
