import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import { useDebounce } from '@/hooks/useDebounce';
import type { DrawerScreenProps } from '../protocol';
import { MonthCalendar } from './MonthCalendar';
import type { CalendarParams } from './useCalendarContainer';

export const CALENDAR_DRAWER_TEST_ID = 'calendar-drawer';

/** Time to see or change the selected day before the drawer closes. */
const CLOSE_DELAY_MS = 500;

/** The top of the calendar is the drag handle, because the drawer has no header. */
export function Calendar({ route, emit, close, dragToClose }: DrawerScreenProps<CalendarParams>) {
  const [date, setDate] = useState(route.params.date);
  const closeSoon = useDebounce(() => close(), CLOSE_DELAY_MS);
  const select = (day: string) => {
    setDate(day);
    emit('select', { date: day });
    closeSoon();
  };
  return (
    <MonthCalendar {...route.params} date={date} onSelect={select} testID={CALENDAR_DRAWER_TEST_ID}>
      <GestureDetector gesture={dragToClose}>
        <View style={styles.dragZone} />
      </GestureDetector>
    </MonthCalendar>
  );
}

const styles = StyleSheet.create({
  dragZone: { position: 'absolute', top: 0, left: 60, right: 60, height: 88 },
});
