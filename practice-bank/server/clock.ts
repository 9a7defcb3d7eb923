import type { FastifyInstance } from 'fastify';

export const DAY_MS = 24 * 60 * 60 * 1000;

/** Creates the bank's clock. Tests can set its time, and it continues from there. */
export function createClock() {
  let aheadMs = 0;
  const everAheadMs = new Set([aheadMs]);
  return {
    now: () => new Date(Date.now() + aheadMs),
    set(time: Date): void {
      aheadMs = time.getTime() - Date.now();
      everAheadMs.add(aheadMs);
    },
    /** True if `time` is the current time by this clock or an earlier setting of it, which clients may still use. */
    isNow: (time: number, toleranceMs: number) =>
      [...everAheadMs].some((ahead) => Math.abs(Date.now() + ahead - time) <= toleranceMs),
  };
}

export type Clock = ReturnType<typeof createClock>;

export function sendDateHeader(api: FastifyInstance, clock: Clock): void {
  api.addHook('onRequest', async (_request, reply) => {
    reply.header('date', clock.now().toUTCString());
  });
}

const VERMONT = { offsetMs: -5 * 60 * 60 * 1000, written: '-05:00' };

/** Returns an ISO 8601 time with the UTC offset -05:00. The bank ignores daylight saving time. */
export function formatTime(time: Date): string {
  return new Date(time.getTime() + VERMONT.offsetMs).toISOString().slice(0, -'Z'.length) + VERMONT.written;
}

/** Returns the date in the bank's time zone, such as 2024-03-05. */
export function formatDay(time: Date): string {
  return formatTime(time).slice(0, 'yyyy-MM-dd'.length);
}

/** Returns midnight of the day in the bank's time zone. */
export function formatStartOfDay(day: string): string {
  return `${day}T00:00:00.000${VERMONT.written}`;
}
