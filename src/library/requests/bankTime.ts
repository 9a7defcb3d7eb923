/** By the phone's clock, until the bank has said what time it is. */
let known = { time: Date.now(), readAt: performance.now() };

/** By how much the phone's clock is surely ahead of the bank's. */
let phoneAheadMs = 0;

/** Replies tell whole seconds only. A phone that is off by less goes right. */
const RIGHT_ENOUGH_MS = 60_000;

/**
 * Takes the headers of a reply, and when its request left by the phone's clock. One that was kept on its way says for how
 * many seconds.
 */
export function learnBankTime({ date = '', age = '' }: Readonly<Record<string, string>>, sentAt: number): void {
  const time = Date.parse(date) + (Number(age) || 0) * 1000;
  if (!Number.isNaN(time)) {
    known = { time, readAt: performance.now() };
    // The bank replied at some moment in between, which may be long if the phone was asleep.
    phoneAheadMs = Math.max(0, sentAt - time) + Math.min(0, Date.now() - time);
  }
}

/**
 * The present moment for the bank, which refuses what a phone with a wrong clock would call so. If that clock has been set
 * back since, it would be earlier than the bank's last reply.
 */
export function readSigningTime(): Date {
  const phoneTime = Date.now() - (Math.abs(phoneAheadMs) > RIGHT_ENOUGH_MS ? phoneAheadMs : 0);
  return new Date(Math.max(phoneTime, readBankTime()));
}

/**
 * Milliseconds since 1970 by the bank's clock. The one of the phone can be set, be wrong and be mended. Since the bank's last
 * reply they are counted by what nobody can set, which may stand still while the phone sleeps.
 */
export function readBankTime(): number {
  return Math.round(known.time + performance.now() - known.readAt);
}
