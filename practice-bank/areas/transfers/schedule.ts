import { DAY_MS } from '../../server/clock.ts';

const SCHEDULE = /^DTSTART:(\d{4})(\d\d)(\d\d)\nRRULE:(.+)$/;

interface Schedule {
  start: Date;
  happensOn(day: Date): boolean;
  count: number;
  until: string;
}

function daysBetween(start: Date, day: Date): number {
  return (day.getTime() - start.getTime()) / DAY_MS;
}

/** True if the day of the month is in `listed`. With `isLastOnly`, only the last listed day of each month counts. */
function isListedDay(day: Date, listed: number[], isLastOnly: boolean): boolean {
  const lastOfMonth = new Date(Date.UTC(day.getUTCFullYear(), day.getUTCMonth() + 1, 0)).getUTCDate();
  const days = listed.filter((date) => date <= lastOfMonth);
  return isLastOnly ? day.getUTCDate() === Math.max(...days) : days.includes(day.getUTCDate());
}

/** Parses a recurrence rule (RRULE). Only the rules that members can choose are supported. */
function parseSchedule(text: string): Schedule | undefined {
  const [, year, month, date, rule = ''] = SCHEDULE.exec(text) ?? [];
  const parts = new Map(rule.split(';').map((part) => part.split('=') as [string, string]));
  const start = new Date(`${year}-${month}-${date}`);
  const interval = Number(parts.get('INTERVAL') ?? 1);
  const listed = (parts.get('BYMONTHDAY') ?? String(start.getUTCDate())).split(',').map(Number);
  const rules: Record<string, Schedule['happensOn']> = {
    DAILY: (day) => daysBetween(start, day) % interval === 0,
    WEEKLY: (day) => daysBetween(start, day) % (7 * interval) === 0,
    MONTHLY: (day) => isListedDay(day, listed, parts.get('BYSETPOS') === '-1'),
    YEARLY: (day) => day.getUTCMonth() === start.getUTCMonth() && day.getUTCDate() === start.getUTCDate(),
  };
  const happensOn = rules[parts.get('FREQ') ?? ''];
  const count = Number(parts.get('COUNT') ?? Number.POSITIVE_INFINITY);
  return happensOn && !Number.isNaN(start.getTime()) && interval > 0
    ? { start, happensOn, count, until: parts.get('UNTIL') ?? '99991231' }
    : undefined;
}

/** Longest time between two dates of a schedule. Leap days can be eight years apart. */
const LONGEST_WAIT_DAYS = 9 * 366;

/** Returns the schedule's first date on or after `earliest`, or undefined if it has ended or is invalid. */
export function findNextDay(text: string, earliest: string): string | undefined {
  const schedule = parseSchedule(text);
  if (!schedule) {
    return undefined;
  }
  const { start, happensOn, count, until } = schedule;
  const end = Math.max(Date.parse(earliest), start.getTime()) + LONGEST_WAIT_DAYS * DAY_MS;
  let happened = 0;
  for (let time = start.getTime(); time <= end && happened < count; time += DAY_MS) {
    const day = new Date(time);
    const written = day.toISOString().slice(0, 'yyyy-MM-dd'.length);
    if (written.replaceAll('-', '') > until.slice(0, 'yyyyMMdd'.length)) {
      return undefined;
    }
    if (happensOn(day)) {
      happened += 1;
      if (written >= earliest) {
        return written;
      }
    }
  }
  return undefined;
}
