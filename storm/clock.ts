const { now } = Date;

/** By the clock on the wall, which nobody can set. */
export const realNow = now.bind(Date);

let aheadMs = 0;

/** The phone and the bank live in one process: when this clock leaps, the time has passed for both. */
export function installClock(): void {
  Date.now = () => realNow() + aheadMs;
  globalThis.Date = new Proxy(Date, {
    construct: (target, given: [number]) => (given.length > 0 ? new target(...given) : new target(target.now())),
  });
}

export function leap(ms: number): void {
  aheadMs += ms;
}

/** So long before the day ends. */
export function leapToMidnight(remainingMs: number): void {
  const time = new Date();
  const midnight = new Date(time.getFullYear(), time.getMonth(), time.getDate() + 1);
  leap(midnight.getTime() - time.getTime() - remainingMs);
}
