import { addDays } from 'date-fns/addDays';
import { differenceInCalendarDays } from 'date-fns/differenceInCalendarDays';
import { format } from 'date-fns/format';
import { utils } from '@/library';
import type { RootState } from '../reducers';
import type { HolidayRecord } from '../slices/support';

/** If support doesn't open within this time, `nextOpenAt` returns undefined. */
const DAYS_TO_LOOK_AHEAD = 366;

/** @deprecated Use the selectors of `@/store/slices/support`. */
export const holidays = (state: RootState) => state.holidays.data;
/** @deprecated Use the selectors of `@/store/slices/support`. */
export const haveHolidaysLoaded = (state: RootState) => holidays(state).length > 0;
/** @deprecated Use the selectors of `@/store/slices/support`. */
export const hasScheduleLoaded = (state: RootState) => Object.keys(state.schedule.data).length > 0;
/** @deprecated Use the selectors of `@/store/slices/support`. */
export const expectedReplySeconds = (state: RootState) => state.supportOverview.data.median_response_seconds;
/** @deprecated Use the selectors of `@/store/slices/support`. */
export const hasSupportOverviewLoaded = (state: RootState) => Object.keys(state.supportOverview.data).length > 0;

/**
 * Returns the holiday on the given date. Holidays begin and end in the phone's time zone.
 * @deprecated Use the selectors of `@/store/slices/support`.
 */
export function holiday(state: RootState, date: Date): HolidayRecord | undefined {
  const readLocal = (time: string) => new Date(utils.isoTimeStrWithoutTimezone(time));
  return holidays(state).find(
    ({ start_time, end_time }) => readLocal(start_time) <= date && date <= readLocal(end_time),
  );
}

/** @deprecated Use the selectors of `@/store/slices/support`. */
export function isWorkDay(state: RootState, date: Date): boolean {
  return Boolean(state.schedule.data.work_days?.includes(format(date, 'EEEE').toLowerCase()));
}

/** Converts minutes after midnight from the institution's time zone to UTC. */
function toUtcMinutes(state: RootState, minutes = 0): number {
  return minutes - (state.schedule.data.utc_offset_hours ?? 0) * 60;
}

/**
 * Returns 1 after closing time, -1 before opening time, and undefined during opening hours.
 * @deprecated Use the selectors of `@/store/slices/support`.
 */
export function isNotWorkingHours(state: RootState, date: Date): 1 | -1 | undefined {
  const { open_minutes, close_minutes } = state.schedule.data;
  const now = date.getHours() * 60 + date.getMinutes() + date.getTimezoneOffset();
  if (now > toUtcMinutes(state, close_minutes)) {
    return 1;
  }
  return now < toUtcMinutes(state, open_minutes) ? -1 : undefined;
}

function formatOpeningTime(opening: Date, now: Date): string {
  const days = differenceInCalendarDays(opening, now);
  if (days > 6) {
    return format(opening, 'MM/dd/yyyy');
  }
  const day = ['today', 'tomorrow'][days] ?? `on ${format(opening, 'EEEE')} at`;
  return `${day} ${format(opening, 'h:mm a')}`;
}

/**
 * Returns the next opening time as text, or undefined while support is open.
 * @deprecated Use the selectors of `@/store/slices/support`.
 */
export function nextOpenAt(state: RootState, date: Date): string | undefined {
  const { work_days, open_minutes } = state.schedule.data;
  const closed = isNotWorkingHours(state, date);
  if (!work_days || (!closed && !holiday(state, date))) {
    return undefined;
  }
  const firstDay = closed === 1 ? 1 : 0;
  for (let day = firstDay; day <= DAYS_TO_LOOK_AHEAD; day += 1) {
    const candidate = addDays(date, day);
    if (isWorkDay(state, candidate) && !holiday(state, candidate)) {
      const minutes = toUtcMinutes(state, open_minutes) - date.getTimezoneOffset();
      candidate.setHours(0, minutes, 0, 0);
      return formatOpeningTime(candidate, date);
    }
  }
  return undefined;
}
