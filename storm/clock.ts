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

export function leap(ms: number): void {
  aheadMs += ms;
}

/** Somebody sets the phone's clock: so much ahead of the time, or behind it. The bank must be told that it isn't true. */
export function setWrong(ms: number): void {
  wrongMs = ms;
}

/** So long before the day ends, as the phone sees it. */
export function leapToMidnight(remainingMs: number): void {
  const time = new Date();
  const midnight = new Date(time.getFullYear(), time.getMonth(), time.getDate() + 1);
  leap(midnight.getTime() - time.getTime() - remainingMs);
}
