/*
 * Shows the dates of an existing travel notice together with an action for deleting it. The date
 * range is formatted once and used twice, on the screen and in the drawer for the deletion, so the
 * member sees the same wording in both places. There is no form here, and other changes are
 * referred to Support by the text.
 */
import { StyleSheet, View } from 'react-native';
import { useL10n } from '@/l10n';
import { formatUtils } from '@/library';
import type { TravelNote } from '@/store/slices/cardTravelNotes';
import { Icon } from '@/ui/icon/Icon';
import { FormScreen } from '@/ui/screens/FormScreen';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { CardControlFormSection } from '../parts/CardControlFormSection';
import { useDeleteTravelNoteDrawer } from './useDeleteTravelNoteDrawer';

/** An active travel notice, which can only be deleted, not changed. */
export function EditTravelNoteScreen({ cardId, note }: { cardId: string; note: TravelNote }) {
  const { t } = useL10n();
  const dates = formatUtils.dateRange(note.start_date, note.end_date);
  // The deletion is identified by the card, not by the note, and the dates are passed as text. The
  // result goes to the section as its action.
  const action = useDeleteTravelNoteDrawer(cardId, dates);
  // The dates are the sole section, so it is marked as both first and last.
  return (
    <FormScreen
      backgroundColor={Colors.NEUTRAL_GREY}
      title={t('card-controls-title-edit-travel-notice', 'Travel notice')}
    >
      <TextComponent p1 dark style={styles.description}>
        {t(
          'card-controls-description-edit-travel-notice',
          'You have an active travel notice. To make changes, please reach out to Support.',
        )}
      </TextComponent>
      <CardControlFormSection
        isFirst
        isLast
        title={t('card-controls-section-title-travel-note-dates', 'Dates')}
        action={action}
      >
        <View style={styles.dates}>
          <View style={styles.badge}>
            <Icon aria-hidden icon="calendar" size={12} color={Colors.PRIMARY} />
          </View>
          <TextComponent p1 dark style={styles.text}>
            {dates}
          </TextComponent>
        </View>
      </CardControlFormSection>
    </FormScreen>
  );
}

/**
 * A radius of 14 is half of the badge's size of 28, which makes it a circle. The text takes the
 * remaining width, so a long range wraps beside it.
 */
const styles = StyleSheet.create({
  description: { marginBottom: 20 },
  dates: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  badge: {
    width: 28,
    height: 28,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 14,
    backgroundColor: Colors.PRIMARY_10,
  },
  text: { flex: 1 },
});
