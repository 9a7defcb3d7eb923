/** By the phone's clock, until the bank has said what time it is. */
let known = { time: Date.now(), readAt: performance.now() };

/** Takes the headers of a reply. One that was kept on its way says for how many seconds. */
export function learnBankTime({ date = '', age = '' }: Readonly<Record<string, string>>): void {
  const time = Date.parse(date) + (Number(age) || 0) * 1000;
  if (!Number.isNaN(time)) {
    known = { time, readAt: performance.now() };
  }
}

/**
 * Milliseconds since 1970 by the bank's clock. The one of the phone can be set, be wrong and be mended. Since the bank's last
 * reply they are counted by what nobody can set, which may stand still while the phone sleeps.
 */
export function readBankTime(): number {
  return Math.round(known.time + performance.now() - known.readAt);
}
