/*
 * Lets a member enter or correct a recipient's account details in a drawer and save both forms
 * with one button. Destination takes the forms and the save function from useSaveDetails and hands
 * each form to its field component. A successful save comes back through the callback, which emits
 * the event and then closes. Otherwise the screen stays open, with any reason shown above the
 * button.
 */
import { StyleSheet, View } from 'react-native';
import { useIsTransferFeatureEnabled } from '@/features/transfers';
import { useIsUnmounted } from '@/hooks/navigation/useIsUnmounted';
import { useL10n } from '@/l10n';
import { entities } from '@/library';
import { AlertV2 } from '@/ui/alerts/AlertV2';
import { Button } from '@/ui/buttons/Button';
import { DrawerEventNames, type DrawerScreenProps } from '@/ui/drawers';
import { FormScreen } from '@/ui/screens/FormScreen';
import { CollapsibleSection } from '@/ui/sections/CollapsibleSection';
import { EarlyTapGuard } from '@/ui/taps/EarlyTapGuard';
import { useTranslatedSentence } from '@/ui/text/useTranslatedSentence';
import { ACHDetailsFields } from './ACHDetailsFields';
import { useSaveDetails } from './useSaveDetails';
import { WireDetailsCard } from './WireDetailsCard';
import { WireDetailsFields } from './WireDetailsFields';

export interface ACHDestinationParams {
  recipientId: string;
  /**
   * False submits the ACH form even if it is untouched, unless the wire form was refused first.
   * True submits only changed forms, and success then needs at least one of them.
   */
  isEditing: boolean;
}

const { ACHDestinationForm, WireDestinationForm } = entities.recipients;

/**
 * Edits a recipient's ACH and wire details. Each drawer has its own forms, so that a late response can't change the
 * details of the next recipient.
 */
export function ACHDestination(props: DrawerScreenProps<ACHDestinationParams>) {
  // Destination is a component of its own because its hooks have to run below both providers to
  // reach this drawer's forms.
  return (
    <ACHDestinationForm.Provider>
      <WireDestinationForm.Provider>
        <Destination {...props} />
      </WireDestinationForm.Provider>
    </ACHDestinationForm.Provider>
  );
}

function Destination({ route, emit, close }: DrawerScreenProps<ACHDestinationParams>) {
  const { t } = useL10n();
  const { recipientId, isEditing } = route.params;
  const { isEnabled } = useIsTransferFeatureEnabled();
  const hasLeft = useIsUnmounted();
  const translateSentence = useTranslatedSentence();
  const { recipient, achForm, wireForm, save, isSaving, colleagues, errorMessage } = useSaveDetails(
    recipientId,
    isEditing,
    () => {
      // The save may finish after the member has left. The event and the closing are skipped then,
      // because this screen is already gone.
      if (!hasLeft()) {
        emit(DrawerEventNames.onSuccess, {});
        close();
      }
    },
  );
  // One message for each form whose details somebody else has saved, ACH before wire, so there are
  // at most two.
  const replacements = colleagues.map(({ accountNumber, routingNumber }) =>
    t(
      'ach-payments-ach-destination-saved-meanwhile',
      `Somebody else has just saved account ${accountNumber} with routing number ${routingNumber}. Save to replace it with yours.`,
      { accountNumber, routingNumber },
    ),
  );
  // These messages take precedence over the error message. Without any, the join gives an empty
  // string, which is falsy, so the translated error is used. Two of them become two paragraphs.
  const refusal = replacements.join('\n\n') || translateSentence(errorMessage);
  // Undefined without a recipient or saved wire details, and the section then starts collapsed.
  // Saved details appear as a card only while the wire form is unchanged and isEditing is false,
  // so typed input stays visible.
  const wireDetails = recipient?.fedwire_destination;
  return (
    <FormScreen
      footer={
        <>
          {refusal !== '' && <AlertV2 kind="error" text={refusal} style={styles.refusal} />}
          <EarlyTapGuard place={refusal}>
            <Button
              label={t('ach-payments-ach-destination-submit', 'Save')}
              loading={isSaving}
              centeredSpinner
              onPress={save}
            />
          </EarlyTapGuard>
        </>
      }
    >
      {recipient && !recipient.ach_destination && !isEditing && (
        <AlertV2
          kind="warn"
          text={t('ach-payments-ach-destination-needs-details', 'Please add ACH account details.')}
        />
      )}
      <View style={styles.sections}>
        {isEnabled('ach-payments') && (
          <CollapsibleSection title={t('ach-payments-ach-destination-title', 'ACH details')} beginCollapsed={false}>
            <ACHDetailsFields form={achForm} />
          </CollapsibleSection>
        )}
        <CollapsibleSection
          title={
            wireDetails || isEditing
              ? t('ach-payments-wire-destination-title', 'Wire Details')
              : t('ach-payments-wire-destination-title-optional', 'Wire Details (optional)')
          }
          beginCollapsed={!wireDetails}
        >
          {wireDetails && !isEditing && !wireForm.dirty ? (
            <WireDetailsCard fedwireDestination={wireDetails} />
          ) : (
            <WireDetailsFields form={wireForm} />
          )}
        </CollapsibleSection>
      </View>
    </FormScreen>
  );
}

const styles = StyleSheet.create({
  // The section titles extend to the edges of the screen.
  sections: { marginHorizontal: -20 },
  refusal: { marginTop: 12, marginBottom: 0 },
});
