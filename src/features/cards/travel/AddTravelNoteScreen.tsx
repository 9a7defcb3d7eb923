/*
 * Collects the destinations and dates of a trip in a form and submits them for one card. The
 * form's state and the submit action come from the travel notes hook, and the fields are connected
 * to it through adapters. Countries take a longer path: pressing the field opens a drawer, and
 * each country toggled there goes back into the form through a callback.
 */
import { StyleSheet } from 'react-native';
import { useL10n } from '@/l10n';
import { Button } from '@/ui/buttons/Button';
import { MultiSelect } from '@/ui/design-system/MultiSelect';
import { days } from '@/ui/drawers';
import { formAdapters } from '@/ui/forms';
import { FormScreen } from '@/ui/screens/FormScreen';
import { SelectDate } from '@/ui/selectors';
import { EarlyTapGuard } from '@/ui/taps/EarlyTapGuard';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { LAYOUT_CONFIG } from '../cardLayout';
import { CardControlFormSection } from '../parts/CardControlFormSection';
import { useCountryPickerDrawer } from './countries/useCountryPickerDrawer';
import { useCardTravelNotes } from './useCardTravelNotes';

/**
 * Has to be rendered inside the form's provider, which the travel notice screen supplies.
 */
export function AddTravelNoteScreen({ cardId }: { cardId: string }) {
  const { t } = useL10n();
  const { form, loading, onSubmit, onToggleCountry } = useCardTravelNotes(cardId);
  // The dates are read here because each one limits the other picker. With a trip from June 10 to
  // June 20, the start can't be moved past June 20, and the end can't be moved before June 10.
  const { startDate, endDate, travelDestinationCodes } = form.values;
  // Receives the form's current countries on each render, so a reopened drawer can begin with the
  // earlier choices. An unset field becomes an empty selection, since the picker looks up ids in
  // this object.
  const countryPicker = useCountryPickerDrawer({ preselectedOptions: travelDestinationCodes ?? {}, onToggleCountry });
  // The date limits treat unset values differently: without an end date the start has no upper
  // limit, and without a start date the end can't be before today. The multi-select passes its
  // press to the drawer instead of listing countries itself, and the button shows the progress of
  // the submission.
  return (
    <FormScreen
      backgroundColor={Colors.NEUTRAL_GREY}
      title={t('card-controls-title-travel-notice', 'Travel Notice')}
      footer={
        <EarlyTapGuard>
          <Button
            label={t('card-controls-button-travel-note-submit', 'Submit')}
            accessibilityLabel={t('card-controls-label-verbose-travel-note-submit', 'Submit travel note')}
            accessibilityHint={t(
              'card-controls-hint-travel-note-submit',
              'Press this button to submit this travel note',
            )}
            loading={loading}
            onPress={onSubmit}
          />
        </EarlyTapGuard>
      }
    >
      <TextComponent p1 dark style={styles.description}>
        {t(
          'card-controls-description-add-travel-notice',
          'Minimize purchase interruptions when using your card away from home. Just let us know the trip dates and destination(s).',
        )}
      </TextComponent>
      <CardControlFormSection isFirst title={t('card-controls-section-title-travel-note-destinations', 'Destinations')}>
        <MultiSelect
          {...formAdapters.multiSelect(form, 'travelDestinationCodes')}
          label={t('card-controls-placeholder-travel-note-destinations', 'Country')}
          showCaret
          layoutAnimation={LAYOUT_CONFIG}
          onPress={countryPicker.open}
        />
      </CardControlFormSection>
      <CardControlFormSection isLast title={t('card-controls-section-title-travel-note-dates', 'Dates')}>
        <SelectDate
          {...formAdapters.date(form, 'startDate')}
          selectorType="floatingLabel"
          icon="calendar"
          label={t('card-controls-placeholder-travel-note-start-date', 'Start date')}
          maxDate={endDate ?? undefined}
        />
        <SelectDate
          {...formAdapters.date(form, 'endDate')}
          selectorType="floatingLabel"
          icon="calendar"
          label={t('card-controls-placeholder-travel-note-end-date', 'End date')}
          minDate={startDate ?? days.today()}
        />
      </CardControlFormSection>
    </FormScreen>
  );
}

const styles = StyleSheet.create({ description: { marginBottom: 20 } });
