/*
 * Tracks how much of each payment limit a member has used and computes what is left. A caller has
 * to pair `check`, which only compares, with `use`, which records the amount under its day. What
 * remains is worked out from these daily sums on each call, so old days drop out without any
 * cleanup. Amounts are kept in cents, but restrictions and the output of `describe` are in
 * dollars.
 */
import type { Cents, Dollars, RoleRecord } from '@/library';
import { type Clock, createClock, DAY_MS, formatDay } from '../../server/clock.ts';
import { formatDollars } from '../../server/money.ts';
import { createPaymentError } from '../../server/refusals.ts';

type Period = 1 | 30;

/** Limits of each member per 1 or 30 days, in cents. */
const LIMITS = {
  ach_push: { 1: 500000, 30: 2000000 },
  ach_pull: { 1: 250000, 30: 1000000 },
  immediate_ach_pull: { 1: 20000, 30: 20000 },
  fednow_send: { 1: 100000, 30: 500000 },
  rdc: { 1: 300000, 30: 900000 },
  wire: { 1: 2500000, 30: 10000000 },
  unverified_ach_push: { 1: 500000, 30: 2000000 },
  unverified_ach_pull: { 1: 100000, 30: 500000 },
} as const satisfies Record<string, Record<Period, Cents>>;

export type LimitType = keyof typeof LIMITS;

const PERIODS: Period[] = [1, 30];

function toDollars(amount: Cents): Dollars {
  return amount / 100;
}

export function createLimits(clock: Clock = createClock()) {
  /** Amount used on each day, by member and limit type. */
  const moved = new Map<string, Map<number, Cents>>();
  const restrictions = new Map<string, RoleRecord['limits']>();
  const dayOf = (time: Date) => Date.parse(formatDay(time)) / DAY_MS;

  function getLimit(memberId: string, type: LimitType, period: Period): Cents {
    const own: Partial<Record<string, Record<number, Dollars | undefined>>> = restrictions.get(memberId) ?? {};
    // Without a restriction the daily limit is unbounded here, so the bank's own limit applies. A
    // restriction of 0 is kept, because `??` replaces only null and undefined.
    const daily = own[type]?.[1] ?? Number.POSITIVE_INFINITY;
    // A business can lower a limit but not raise it, and only for one day: 5000 dollars for `wire`
    // give 500000 cents instead of 2500000, while the 30-day limit stays at 10000000.
    return Math.min(LIMITS[type][period], period === 1 ? Math.round(daily * 100) : Number.POSITIVE_INFINITY);
  }

  function getRemaining(memberId: string, type: LimitType, period: Period, at = clock.now()): Cents {
    const last = dayOf(at);
    // The window includes the current day. If `last` is 100, period 1 counts day 100 and period 30
    // counts days 71 to 100; later days are ignored.
    const days = [...(moved.get(`${memberId} ${type}`) ?? [])].filter(([day]) => day <= last && day > last - period);
    const used = days.reduce((sum, [, amount]) => sum + amount, 0);
    // A restriction set after payments can leave usage above the limit, so the result stops at 0.
    return Math.max(getLimit(memberId, type, period) - used, 0);
  }

  // The tighter period decides: with 1900000 used for `ach_push` on earlier days of the window,
  // the day leaves 500000 but the 30 days leave 100000.
  const getLeast = (memberId: string, type: LimitType, at?: Date) =>
    Math.min(...PERIODS.map((period) => getRemaining(memberId, type, period, at)));

  return {
    /** Sets the daily limits that a business assigned to its member. */
    restrict(memberId: string, limits: RoleRecord['limits']): void {
      restrictions.set(memberId, limits);
    },

    /** Throws if the amount exceeds the member's remaining limit at that time. */
    check(memberId: string, type: LimitType, amount: Cents, at = clock.now()): void {
      const remaining = getLeast(memberId, type, at);
      if (amount > remaining) {
        const description = `This is more than your remaining limit of ${formatDollars(remaining)}.`;
        throw createPaymentError('limit_exceeded', description);
      }
    },

    /** Adds an amount to the used limit. A negative amount reduces it again. */
    use(memberId: string, type: LimitType, amount: Cents, at = clock.now()): void {
      const key = `${memberId} ${type}`;
      const days = moved.get(key) ?? new Map<number, Cents>();
      const day = dayOf(at);
      moved.set(key, days.set(day, (days.get(day) ?? 0) + amount));
    },

    /** Returns the limits in dollars. Includes all types if `asked` is undefined. */
    describe(memberId: string, asked?: string) {
      // An unknown type matches nothing and yields an empty object.
      const types = (Object.keys(LIMITS) as LimitType[]).filter((type) => asked === undefined || type === asked);
      const describePeriod = (type: LimitType, period: Period) => [
        period,
        {
          amount: toDollars(getLimit(memberId, type, period)),
          amount_available: toDollars(getRemaining(memberId, type, period)),
        },
      ];
      return Object.fromEntries(
        types.map((type) => [
          type,
          {
            amount_available: toDollars(getLeast(memberId, type)),
            ...Object.fromEntries(PERIODS.map((period) => describePeriod(type, period))),
          },
        ]),
      );
    },
  };
}
