import { format } from 'date-fns/format';

const { now } = Date;

/** By the clock on the wall, which nobody can set. */
export const realNow = now.bind(Date);

let aheadMs = 0;
let wrongMs = 0;

/** What time it is, whatever the phone believes. */
export const trueNow = () => realNow() + aheadMs;

/** The phone and the bank live in one process: when this clock leaps, the time has passed for both. */
export function installClock(): void {
  Date.now = () => trueNow() + wrongMs;
  globalThis.Date = new Proxy(Date, {
    construct: (target, given: [number]) => (given.length > 0 ? new target(...given) : new target(target.now())),
  });
}

export function advanceClock(ms: number): void {
  aheadMs += ms;
}

/** Somebody sets the phone's clock: so much ahead of the time, or behind it. The bank must be told that it isn't true. */
export function setClockError(ms: number): void {
  wrongMs = ms;
}

/** A line of a payment's history, with the time that the phone shows. */
export function writeLine(event: string): string {
  return `  ${format(new Date(), 'EEE, MMM d, HH:mm:ss')}  ${event}`;
}

/** So long before the day ends, as the phone sees it, or before the next such day does. */
export function advanceToMidnight(remainingMs: number, isFollowedBy = (_day: Date) => true): void {
  const time = new Date();
  const midnight = new Date(time.getFullYear(), time.getMonth(), time.getDate() + 1);
  while (!isFollowedBy(midnight)) {
    midnight.setDate(midnight.getDate() + 1);
  }
  advanceClock(midnight.getTime() - time.getTime() - remainingMs);
}
