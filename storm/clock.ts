import { format } from 'date-fns/format';

const { now } = Date;

/** The real time, because `installClock` replaces `Date.now`. */
export const realNow = now.bind(Date);

let aheadMs = 0;
let wrongMs = 0;

/** Returns the simulated time without the error of the phone's clock. */
export const trueNow = () => realNow() + aheadMs;

/** Replaces `Date` with the simulated clock. The phone and the bank share it, because they run in one process. */
export function installClock(): void {
  Date.now = () => trueNow() + wrongMs;
  globalThis.Date = new Proxy(Date, {
    construct: (target, given: [number]) => (given.length > 0 ? new target(...given) : new target(target.now())),
  });
}

export function advanceClock(ms: number): void {
  aheadMs += ms;
}

/** Sets how far the phone's clock is ahead. The bank needs the correct time from `bank.setClock`. */
export function setClockError(ms: number): void {
  wrongMs = ms;
}

/** Formats a line of a payment's history, with the time on the phone. */
export function writeLine(event: string): string {
  return `  ${format(new Date(), 'EEE, MMM d, HH:mm:ss')}  ${event}`;
}

/** Advances the clock to `remainingMs` before midnight. `isFollowedBy` must be true for the day that follows. */
export function advanceToMidnight(remainingMs: number, isFollowedBy = (_day: Date) => true): void {
  const time = new Date();
  const midnight = new Date(time.getFullYear(), time.getMonth(), time.getDate() + 1);
  while (!isFollowedBy(midnight)) {
    midnight.setDate(midnight.getDate() + 1);
  }
  advanceClock(midnight.getTime() - time.getTime() - remainingMs);
}
