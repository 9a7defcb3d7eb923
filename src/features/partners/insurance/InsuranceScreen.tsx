/*
 * Renders one step of the insurance wizard at a time, picked by `view` from useInsurance, which
 * holds the typed values and sends the requests. Data flows down to the steps as props, and the
 * steps report back through callbacks rather than opening one another. The views after the form
 * work from a quote in the store, which requestQuote has to put there first.
 */
import { useNavigate } from '@/hooks/navigation/useNavigate';
import { useL10n } from '@/l10n';
import { CreditCardForm } from '../cardPayment/CreditCardForm';
import { InsuranceConfirm } from './InsuranceConfirm';
import { InsuranceInstructions } from './InsuranceInstructions';
import { InsuranceQuestions } from './InsuranceQuestions';
import { InsuranceQuote } from './InsuranceQuote';
import { InsuranceVerifyForm } from './InsuranceVerifyForm';
import { useInsurance } from './useInsurance';

declare module '@/hooks/navigation/routes' {
  interface ScreenParameters {
    Insurance: undefined;
  }
}

/** Wizard for buying home insurance from Lemonade. */
export function InsuranceScreen() {
  const { t } = useL10n();
  const { openTab } = useNavigate();
  const { view, applicant, card, quote, change, transitionTo, ...insurance } = useInsurance();
  if (view === 'INSTRUCTIONS') {
    return <InsuranceInstructions transitionTo={() => transitionTo('QUESTIONS')} />;
  }
  if (view === 'QUESTIONS') {
    // Answers and view go into one patch, because requestQuote returns without sending anything
    // while the answers are missing.
    return <InsuranceQuestions transitionTo={(answers) => change({ answers, view: 'VERIFY_FORM' })} />;
  }
  // The check for a quote also narrows its type for the cases below. Without one, a later view
  // such as QUOTE shows this form.
  if (view === 'VERIFY_FORM' || !quote) {
    return (
      <InsuranceVerifyForm
        formValue={applicant}
        formOnChange={insurance.changeApplicant}
        formError={insurance.quoteError}
        isCreating={insurance.isQuoting}
        formOnSubmit={insurance.requestQuote}
      />
    );
  }
  switch (view) {
    case 'QUOTE':
      return (
        <InsuranceQuote
          quote={quote}
          address={applicant.address}
          transitionTo={() => transitionTo('CREDIT_CARD_FORM')}
        />
      );
    case 'CREDIT_CARD_FORM':
      return (
        <CreditCardForm
          card={card}
          onType={insurance.changeCard}
          submitButtonText={t('insurance-button-activate', 'Activate policy')}
          onSubmit={insurance.activate}
          tip={t(
            'insurance-description-card',
            'Lemonade will charge your credit card for the first month of insurance upon successful policy activation.',
          )}
          error={insurance.cardError}
        />
      );
    // Trying again calls the same activate as the card form, so both share one guard against
    // parallel purchases.
    case 'CONFIRM':
      return (
        <InsuranceConfirm
          activation={insurance.activation}
          policy={insurance.policy}
          effectiveDate={quote.effective_date.current_value}
          tryAgain={insurance.activate}
          closeForm={() => openTab('Feed')}
        />
      );
  }
}
