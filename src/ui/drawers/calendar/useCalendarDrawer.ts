/*
 * Connects a calendar drawer with its caller. The date and the limits go in as the screen's
 * initial parameters, `Calendar` emits `select` with a day, and the effect hands that day to
 * `onSelect`. The returned controller opens the drawer.
 */
import { useEffect } from 'react';
import type { DrawerController, DrawerScreenDescriptor } from '../protocol';
import { useDrawer } from '../useDrawer';
import { Calendar } from './Calendar';
import type { CalendarParams } from './useCalendarContainer';

interface CalendarDrawerArguments extends CalendarParams {
  onSelect(day: string): void;
}

export function useCalendarDrawer({ onSelect, ...params }: CalendarDrawerArguments): DrawerController {
  const screen: DrawerScreenDescriptor<CalendarParams> = {
    routeName: 'Calendar',
    component: Calendar,
    initialParams: params,
    hideTitle: true,
    hideIcon: true,
  };
  const drawer = useDrawer([screen]);
  // Runs again when `onSelect` changes, so that the current callback gets registered.
  useEffect(() => {
    drawer.on('select', ({ date }: { date: string }) => onSelect(date));
  }, [drawer, onSelect]);
  return drawer;
}
