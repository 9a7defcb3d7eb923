/** The server's time in the last response. Before the first response, it is the phone's time. */
let lastServerTime = { time: Date.now(), readAt: performance.now(), phoneTime: Date.now() };

/** Like `lastServerTime`, but ignores cached responses, whose `Age` header may be wrong. Never decreases. */
let latest: typeof lastServerTime | undefined;

/** Minimum time by which the phone's clock is ahead of the server's. Negative if it is behind. */
let phoneAheadMs = 0;

/** Smaller differences between the clocks are ignored, because the `Date` header is only precise to a second. */
const MAX_CLOCK_ERROR_MS = 60_000;

/**
 * Updates the server's time from a response. `age` is the number of seconds that the response spent in a cache, and
 * `sentAt` the phone's time when the request was sent.
 */
export function updateServerTime({ date = '', age = '' }: Readonly<Record<string, string>>, sentAt: number): void {
  const time = Date.parse(date) + (Number(age) || 0) * 1000;
  if (!Number.isNaN(time)) {
    lastServerTime = { time, readAt: performance.now(), phoneTime: Date.now() };
    latest = age ? latest : { ...lastServerTime, time: latest ? Math.max(time, extrapolateTime(latest)) : time };
    // The response was created between `sentAt` and now, so only a difference outside of this period is certain.
    phoneAheadMs = Math.max(0, sentAt - time) + Math.min(0, Date.now() - time);
  }
}

/**
 * Returns the current time for signing a request. If the phone's clock is wrong, it is corrected, because the server
 * would reject the signature.
 */
export function getRequestSigningTime(): Date {
  const phoneTime = Date.now() - (Math.abs(phoneAheadMs) > MAX_CLOCK_ERROR_MS ? phoneAheadMs : 0);
  return new Date(Math.max(phoneTime, getServerTime()));
}

/**
 * Returns the server's current time in milliseconds since 1970. It doesn't depend on the phone's clock, but may stop
 * while the phone sleeps.
 */
export function getServerTime(): number {
  return extrapolateTime(lastServerTime);
}

function extrapolateTime({ time, readAt }: typeof lastServerTime): number {
  return Math.round(time + performance.now() - readAt);
}

/** A moment in time, according to the phone's clock and to the server's clock. */
export interface ClockReading {
  phoneTime: number;
  /** Undefined before the first response of the server. */
  bankTime?: number;
}

export function getClockReading(phoneTime = Date.now()): ClockReading {
  // `performance.now()` may have stopped while the phone slept. The phone's clock has then advanced further.
  const bankTime = latest && Math.max(extrapolateTime(latest), latest.time + Date.now() - latest.phoneTime);
  return { phoneTime, bankTime };
}

/**
 * Returns the milliseconds since a moment, by the clock that has advanced further: the phone's clock can be set back,
 * and the server's time may stop while the phone sleeps. Never negative, even if the phone's clock is now earlier than
 * at that moment.
 */
export function getMsSince({ phoneTime, bankTime }: ClockReading): number {
  const byBank = latest && bankTime !== undefined ? extrapolateTime(latest) - bankTime : 0;
  return Math.max(Math.abs(Date.now() - phoneTime), byBank);
}
