/*
 * Renders the opening view of the wizard: a pitch with three steps, from submitting a bill to
 * splitting the savings. It keeps no state and loads nothing. The one way onward is the button of
 * Introduction, which calls transitionTo.
 */
import { useL10n } from '@/l10n';
import { Introduction } from '../wizards/Introduction';
import { Step } from '../wizards/Step';

/**
 * The callback takes no argument, so this view doesn't know what comes next. BillsharkScreen binds
 * it to the provider selection, and a changed order of views needs no edit here.
 */
export function BillsharkInstructions({ transitionTo }: { transitionTo(): void }) {
  const { t } = useL10n();
  return (
    <Introduction
      partner="Billshark"
      icon="receipt"
      title={t('billshark-title-instructions', 'Let Billshark lower your bills')}
      summary={t(
        'billshark-description-instructions',
        'The bill negotiating experts can typically lower your bill 85% of the time',
      )}
      buttonText={t('billshark-button-got-it', 'Got it')}
      onContinue={transitionTo}
    >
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
    </Introduction>
  );
}
