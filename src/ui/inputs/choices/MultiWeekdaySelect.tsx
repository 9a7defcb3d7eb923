/*
 * Shows the weekdays as toggles and reports each change as a complete new list of ids. The parent
 * owns the selection: a press computes the next list from `selectedWeekdays` without mutating it,
 * and the toggles change when that list comes back as a prop.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useL10n } from '@/l10n';
import { kebabify } from '@/ui/text/kebabify';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { Weekday } from './Weekday';
import { WEEKDAY_OPTIONS } from './weekdays';

interface MulitWeekdaySelectProps {
  selectedWeekdays: readonly number[];
  onUpdateWeekdays: (weekdays: number[]) => void;
  /**
   * Only the press is blocked. A disabled day that is selected stays in the reported lists and
   * counts as a remaining day when another one is deselected.
   */
  disabledWeekdays?: readonly number[];
  title?: string;
}

/** A selection of weekdays. The last selected day can't be deselected. `@/ui` exports it as `MultiWeekdaySelect`. */
export const MulitWeekdaySelect = memo(function MulitWeekdaySelect({
  selectedWeekdays,
  onUpdateWeekdays,
  disabledWeekdays = [],
  title,
}: MulitWeekdaySelectProps) {
  const { t } = useL10n();
  // A new day goes to the front, so the list isn't in display order: with [0, 2], pressing 4
  // reports [4, 0, 2] and pressing 0 reports [2]. With [2], pressing 2 reports nothing.
  const toggle = (id: number) => {
    if (!selectedWeekdays.includes(id)) {
      onUpdateWeekdays([id, ...selectedWeekdays]);
    } else if (selectedWeekdays.length > 1) {
      onUpdateWeekdays(selectedWeekdays.filter((selected) => selected !== id));
    }
  };
  return (
    <View style={styles.container}>
      {title && <TextComponent style={styles.title}>{title}</TextComponent>}
      <View style={styles.row}>
        {WEEKDAY_OPTIONS.map(({ id, symbol, displayName }) => (
          <Weekday
            key={id}
            symbol={t(`weekday-symbol-${kebabify(displayName)}`, symbol)}
            displayName={t(`weekday-name-${kebabify(displayName)}`, displayName)}
            selected={selectedWeekdays.includes(id)}
            disabled={disabledWeekdays.includes(id)}
            onToggle={() => toggle(id)}
          />
        ))}
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  container: { paddingVertical: 20 },
  title: { fontSize: 14, lineHeight: 18, color: Colors.MEDIUM_GREY, marginBottom: 8 },
  row: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    padding: 12,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: Colors.LIGHT_GREY,
    backgroundColor: Colors.WHITE,
  },
});
