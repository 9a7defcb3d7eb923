import type { PropsWithChildren } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { GestureDetector, usePanGesture } from 'react-native-gesture-handler';
import { scheduleOnRN } from 'react-native-worklets';
import { useL10n } from '@/l10n';
import { setInputKind } from '@/ui/inputs/inputKind';
import { useLimitedSize } from '@/ui/inputs/textScale';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { CalendarDay } from './CalendarDay';
import { MonthArrow } from './MonthArrow';
import { type MonthCalendarProps, useCalendarContainer } from './useCalendarContainer';

/** Minimum length of a horizontal swipe that changes the month, in points. */
const SWIPE_DISTANCE = 40;

/** Limits the font scale, so that seven weekday names fit side by side on a small phone. */
const LARGEST_SCALE = 1.3;

interface CalendarProps extends MonthCalendarProps, PropsWithChildren {
  testID?: string;
}

/** A horizontal swipe changes the month. `children` are rendered over the calendar. */
export function MonthCalendar({ testID, children, ...props }: CalendarProps) {
  const { t } = useL10n();
  const calendar = useCalendarContainer(props);
  const { canGoBack, canGoForward, goBack, goForward } = calendar;
  const weekdaySize = useLimitedSize(16, LARGEST_SCALE);
  const swipe = usePanGesture({
    testID: 'calendar-swipe',
    activeOffsetX: [-15, 15],
    failOffsetY: [-15, 15],
    onDeactivate: ({ translationX, canceled }) => {
      if (!canceled && Math.abs(translationX) > SWIPE_DISTANCE) {
        scheduleOnRN(translationX < 0 ? goForward : goBack);
      }
    },
  });
  return (
    <GestureDetector gesture={swipe}>
      <View testID={testID}>
        <View style={styles.header}>
          <TouchableOpacity
            accessibilityRole="button"
            accessibilityLabel={t('calendar-button-previous', 'Previous month')}
            disabled={!canGoBack}
            onPress={goBack}
            style={styles.arrow}
          >
            <MonthArrow direction="left" visible={canGoBack} />
          </TouchableOpacity>
          <TextComponent accessibilityRole="header" aria-live="polite" bold black centered shrink style={styles.title}>
            {calendar.title}
          </TextComponent>
          <TouchableOpacity
            accessibilityRole="button"
            accessibilityLabel={t('calendar-button-next', 'Next month')}
            disabled={!canGoForward}
            onPress={goForward}
            style={styles.arrow}
          >
            <MonthArrow direction="right" visible={canGoForward} />
          </TouchableOpacity>
        </View>
        {/* Hidden from screen readers, because the label of each day contains the weekday. */}
        <View aria-hidden style={styles.weekdays}>
          {calendar.weekdays.map((name) => (
            <TextComponent key={name} mediumGrey centered style={[styles.weekday, { fontSize: weekdaySize }]}>
              {name}
            </TextComponent>
          ))}
        </View>
        {calendar.weeks.map((week, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: every month has the same six rows
          <View key={index} style={styles.week}>
            {week.map((day, weekday) => (
              // The key is the date, so a press that starts before the month changes selects no day of the new month.
              <View key={day?.day ?? weekday} style={styles.cell}>
                {day && <CalendarDay {...day} onPress={() => calendar.selectDay(day.day)} />}
              </View>
            ))}
          </View>
        ))}
        {children}
      </View>
    </GestureDetector>
  );
}

setInputKind(MonthCalendar, 'calendar');

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 4,
    backgroundColor: Colors.PRIMARY_10,
  },
  arrow: { padding: 12 },
  title: { paddingVertical: 12 },
  weekdays: { flexDirection: 'row', paddingVertical: 12 },
  weekday: { flex: 1 },
  week: { flexDirection: 'row' },
  cell: {
    flex: 1,
    height: 48,
    // Makes the borders of adjacent cells overlap.
    marginTop: -1,
    marginLeft: -1,
    borderWidth: 1,
    borderColor: Colors.GRID_GREY,
  },
});
