import type { FastifyInstance } from 'fastify';

export const DAY_MS = 24 * 60 * 60 * 1000;

/** The time at the bank, which a test can set. It goes on from there. */
export function createClock() {
  let aheadMs = 0;
  const everAheadMs = new Set([aheadMs]);
  return {
    now: () => new Date(Date.now() + aheadMs),
    set(time: Date): void {
      aheadMs = time.getTime() - Date.now();
      everAheadMs.add(aheadMs);
    },
    /** Whether it is that time, also for whoever last heard of it before the clock was set. */
    isNow: (time: number, toleranceMs: number) =>
      [...everAheadMs].some((ahead) => Math.abs(Date.now() + ahead - time) <= toleranceMs),
  };
}

export type Clock = ReturnType<typeof createClock>;

/** Every reply says what time it is at the bank. */
export function sendDateHeader(api: FastifyInstance, clock: Clock): void {
  api.addHook('onRequest', async (_request, reply) => {
    reply.header('date', clock.now().toUTCString());
  });
}

const VERMONT = { offsetMs: -5 * 60 * 60 * 1000, written: '-05:00' };

/** The bank writes times as its own clock in Vermont shows them, in winter and in summer. */
export function formatTime(time: Date): string {
  return new Date(time.getTime() + VERMONT.offsetMs).toISOString().slice(0, -'Z'.length) + VERMONT.written;
}

/** The bank's calendar day: 2024-03-05. */
export function formatDay(time: Date): string {
  return formatTime(time).slice(0, 'yyyy-MM-dd'.length);
}

/** The moment at which a day begins at the bank. */
export function formatStartOfDay(day: string): string {
  return `${day}T00:00:00.000${VERMONT.written}`;
}
