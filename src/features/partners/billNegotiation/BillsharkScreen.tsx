/*
 * Runs the wizard by rendering one view at a time, chosen by the view value from useBillshark. The
 * views get their data and callbacks as props and move on by calling transitionTo, or through
 * actions of the hook such as link and submit. The providers are fetched here as well, apart from
 * the wizard's own state. Since the hooks sit above the switch, files, form values and card data
 * outlast the change from one view to another.
 */
import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect } from 'react';
import { shallowEqual, useSelector } from 'react-redux';
import { useNavigate } from '@/hooks/navigation/useNavigate';
import { useL10n } from '@/l10n';
import { allBillsharkProvidersByName } from '@/store/older/selectors';
import type { RootState } from '@/store/reducers';
import { fetchOrRefreshBillsharkProvidersIfNeeded } from '@/store/thunks/fetches';
import { CreditCardForm } from '../cardPayment/CreditCardForm';
import { BillsharkConfirm } from './BillsharkConfirm';
import { BillsharkForm } from './BillsharkForm';
import { BillsharkInstructions } from './BillsharkInstructions';
import { BillsharkProviders } from './BillsharkProviders';
import { FileUploadCapture } from './FileUploadCapture';
import { HistoryButton } from './HistoryButton';
import { useBillshark } from './useBillshark';
import { useFetchedList } from './useFetchedList';

/**
 * Merges this route into the shared map of screen parameters. The undefined type means that the
 * screen is opened without parameters.
 */
declare module '@/hooks/navigation/routes' {
  interface ScreenParameters {
    Billshark: undefined;
  }
}

const selectProviders = ({ billsharkProviders }: RootState) => billsharkProviders;

/** Wizard for submitting bills to Billshark, which negotiates lower prices for a share of the savings. */
export function BillsharkScreen() {
  const { t } = useL10n();
  const { goBack } = useNavigate();
  const { setOptions } = useNavigation();
  // Only the state of the request and the retry come from this hook. The providers themselves are
  // read with the selector below.
  const { outcome, reload } = useFetchedList(selectProviders, fetchOrRefreshBillsharkProvidersIfNeeded);
  // shallowEqual compares the arrays element by element, so a newly built array with the same
  // records in the same order doesn't cause a render.
  const providers = useSelector(allBillsharkProvidersByName, shallowEqual);
  const { view, provider, files, card, change, transitionTo, ...billshark } = useBillshark();
  // No provider is set until the member has chosen one, hence the empty fallback for the views
  // before that.
  const providerName = provider?.provider_name ?? '';
  // A layout effect runs before the screen is painted, so the header doesn't first appear without
  // the button.
  useLayoutEffect(() => setOptions({ headerRight: () => <HistoryButton /> }), [setOptions]);

  switch (view) {
    case 'INSTRUCTIONS':
      return <BillsharkInstructions transitionTo={() => transitionTo('PROVIDER_SELECTION')} />;
    case 'PROVIDER_SELECTION':
      return (
        <BillsharkProviders
          providers={providers}
          outcome={outcome}
          reload={reload}
          selectProvider={(chosen) => transitionTo('BILL_CAPTURE', { provider: chosen })}
        />
      );
    // Photos are removed by comparing object references, so FileUploadCapture must hand back the
    // very object it got in files. A copy with the same uri would match nothing and the photo
    // would stay.
    case 'BILL_CAPTURE':
      return (
        <FileUploadCapture
          title={t('billshark-title-capture', `Submit your ${providerName} bill`, { providerName })}
          subtitle={t(
            'billshark-description-capture',
            'Submit the first 2 pages by taking a photo or uploading a screenshot',
          )}
          tipText={t('billshark-label-capture', 'Make sure you submit the first two pages of your bill')}
          stepIcon="photo-camera"
          captureFile={billshark.captureFile}
          captureButtonText={t('billshark-button-capture', 'Take photo or upload bill')}
          submit={() => transitionTo('INFORMATION_FORM')}
          submitButtonText={t('billshark-button-continue', 'Continue')}
          files={files}
          removeFile={(file) => change({ files: files.filter((other) => other !== file) })}
        />
      );
    case 'INFORMATION_FORM':
      return (
        <BillsharkForm
          cardLink={billshark.cardLink}
          renderCreditCardForm={() => transitionTo('CREDIT_CARD_FORM')}
          providerName={providerName}
          formValue={billshark.form}
          formOnChange={billshark.changeForm}
          formError={billshark.formError}
          progress={billshark.progress}
          onSubmit={billshark.submit}
        />
      );
    // A detour from the information form, not a step after it. The member comes back to that form
    // afterwards, whether or not the card could be linked.
    case 'CREDIT_CARD_FORM':
      return (
        <CreditCardForm
          card={card}
          onType={billshark.changeCard}
          submitButtonText={t('billshark-button-link', 'Link')}
          onSubmit={billshark.link}
          tip={t(
            'billshark-description-fee',
            'Billshark will only charge your credit card if they are successful in negotiating your bill. If successful, Billshark will charge you 40% of your savings (capped at 24 months) as one lump fee.',
          )}
        />
      );
    case 'PROCESS_AND_CONFIRM':
      return <BillsharkConfirm resetForm={billshark.reset} closeForm={goBack} />;
  }
}
