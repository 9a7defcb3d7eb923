/*
 * Renders the second form of a transfer, whose fields depend on whether an instant transfer is
 * possible and chosen. Eligible transfers get the delivery speed cards, transfers that aren't
 * instant get a date and a frequency, and the memo is there in either case. Continue runs the
 * container's `proceed`, which submits the form, checks the instant limit and opens the review.
 */
import { StyleSheet } from 'react-native';
import { modules } from '@/library';
import { Button } from '@/ui/buttons/Button';
import { formAdapters } from '@/ui/forms';
import { KATextInput } from '@/ui/keyboard';
import { RowLoader } from '@/ui/lists/RowLoader';
import { Header } from '@/ui/money/Header';
import { FormScreen } from '@/ui/screens/FormScreen';
import { Subheading } from '@/ui/screens/Subheading';
import { SelectDate, SelectFrequency } from '@/ui/selectors';
import { TextComponent } from '@/ui/text/TextComponent';
import { TOTAL_STEPS } from '../totalSteps';
import { useTransferFundsTranslations } from '../useTransferFundsTranslations';
import { DeliverySpeedSection } from './DeliverySpeedSection';
import { useTransferDetailsContainer } from './useTransferDetailsContainer';

declare module '@/hooks/navigation/routes' {
  interface ScreenParameters {
    TransferFundsDetails: undefined;
  }
}

/** Second step of a transfer. */
export function TransferFundsDetails() {
  const texts = useTransferFundsTranslations();
  // `prompting` comes from the session's sudo context and keeps the button in its loading state
  // meanwhile.
  const { form, isInstant, proceed, prompting } = useTransferDetailsContainer(texts.errorNsfLimits);
  // Has three states: undefined shows a loader, true shows the speed cards, and false shows
  // neither. The title only names the delivery speed if the value is true.
  const isEligible = modules.transfers.useIsInstantEligible();
  return (
    <FormScreen footer={<Button label={texts.labelContinue} onPress={proceed} loading={prompting} centeredSpinner />}>
      <Header
        title={isEligible ? texts.headerDeliverySpeed : texts.headerTransferAdditionalDetails}
        step={2}
        maxSteps={TOTAL_STEPS}
      />
      {isEligible === undefined && <RowLoader count={2} nestedPaddingFactor={1} customContainerStyle={styles.loader} />}
      {isEligible && (
        <>
          <DeliverySpeedSection />
          <Subheading text={texts.headerTransferAdditionalDetails} />
        </>
      )}
      {!isInstant && <TimingFields />}
      <KATextInput label={texts.labelMemoOptional} returnKeyType="done" {...formAdapters.input(form, 'memo')} />
      {isInstant && (
        <TextComponent p2 mediumGrey style={styles.caption}>
          {texts.tooltipTransfersMemoIncluded}
        </TextComponent>
      )}
    </FormScreen>
  );
}

/**
 * Is only mounted while the transfer isn't instant. The container's effect sets defaults for both
 * fields, so they have values even while they are hidden.
 */
function TimingFields() {
  const form = modules.transfers.TransferForm.useForm();
  // `SelectFrequency` takes the current value as `choice`, so `selected` is split off and the
  // other props are passed on as they are.
  const { selected, ...frequencyField } = formAdapters.select(form, 'frequency');
  return (
    <>
      <SelectDate
        selectorType="floatingLabel"
        minDate={modules.transfers.getEarliestStartDay(form.values.frequency)}
        {...formAdapters.date(form, 'date')}
      />
      <SelectFrequency selectorType="floatingLabel" choice={selected} {...frequencyField} />
    </>
  );
}

const styles = StyleSheet.create({ loader: { marginBottom: 24 }, caption: { marginTop: -8 } });
