/** By the phone's clock, until the bank has said what time it is. */
let lastServerTime = { time: Date.now(), readAt: performance.now(), phoneTime: Date.now() };

/** What the bank has said by itself, and never earlier than before. What a cache adds for its own time may be wrong. */
let latest: typeof lastServerTime | undefined;

/** By how much the phone's clock is surely ahead of the bank's. */
let phoneAheadMs = 0;

/** Replies tell whole seconds only. A phone that is off by less goes right. */
const MAX_CLOCK_ERROR_MS = 60_000;

/**
 * Takes the headers of a reply, and when its request left by the phone's clock. One that was kept on its way says for how
 * many seconds.
 */
export function updateServerTime({ date = '', age = '' }: Readonly<Record<string, string>>, sentAt: number): void {
  const time = Date.parse(date) + (Number(age) || 0) * 1000;
  if (!Number.isNaN(time)) {
    lastServerTime = { time, readAt: performance.now(), phoneTime: Date.now() };
    latest = age ? latest : { ...lastServerTime, time: latest ? Math.max(time, extrapolateTime(latest)) : time };
    // The bank replied at some moment in between, which may be long if the phone was asleep.
    phoneAheadMs = Math.max(0, sentAt - time) + Math.min(0, Date.now() - time);
  }
}

/**
 * The present moment for the bank, which refuses what a phone with a wrong clock would call so. If that clock has been set
 * back since, it would be earlier than the bank's last reply.
 */
export function getSigningTime(): Date {
  const phoneTime = Date.now() - (Math.abs(phoneAheadMs) > MAX_CLOCK_ERROR_MS ? phoneAheadMs : 0);
  return new Date(Math.max(phoneTime, getServerTime()));
}

/**
 * Milliseconds since 1970 by the bank's clock. The one of the phone can be set, be wrong and be mended. Since the bank's last
 * reply they are counted by what nobody can set, which may stand still while the phone sleeps.
 */
export function getServerTime(): number {
  return extrapolateTime(lastServerTime);
}

function extrapolateTime({ time, readAt }: typeof lastServerTime): number {
  return Math.round(time + performance.now() - readAt);
}

/** A moment by both clocks. */
export interface ClockReading {
  phoneTime: number;
  /** Not known before the bank's first reply. */
  bankTime?: number;
}

export function getClockReading(phoneTime = Date.now()): ClockReading {
  // After a sleep only the phone's clock tells how long it was, until the bank replies.
  const bankTime = latest && Math.max(extrapolateTime(latest), latest.time + Date.now() - latest.phoneTime);
  return { phoneTime, bankTime };
}

/**
 * How long ago a moment was, by the clock that has seen more time pass: the phone's can be set back, and the bank's may
 * stand still while the phone sleeps. A moment in the future tells of a clock that was set back, and nobody knows how far.
 */
export function getMsSince({ phoneTime, bankTime }: ClockReading): number {
  const byBank = latest && bankTime !== undefined ? extrapolateTime(latest) - bankTime : 0;
  return Math.max(Math.abs(Date.now() - phoneTime), byBank);
}
