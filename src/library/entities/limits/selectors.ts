import { createDeepEqualSelector } from '../../memo/createDeepEqualSelector';
import type { Dollars } from '../../utils/money';
import { LIMIT_TYPES } from './limitTypes';
import type { LimitInfo, LimitTypeRecord, reducer } from './slice';

interface StateWithLimits {
  limits: ReturnType<typeof reducer>;
}

type LimitsByType = StateWithLimits['limits']['data'];

export interface DisplayLimit {
  /** A number of days: "1", "30". */
  period: string;
  limitInfo: LimitInfo;
}

/** Banks may have them beside the ordinary push, with limits of their own. */
const FAST_PUSH_TYPES = ['immediate_ach_push', LIMIT_TYPES.FEDNOW_SEND];

/** A period without an amount has no limit. One of which nobody says what remains is untouched. */
function readLimitInfo(value: unknown): LimitInfo | undefined {
  const { amount, amount_available = amount }: Partial<LimitInfo> = Object(value);
  return amount === undefined || amount_available === undefined ? undefined : { amount, amount_available };
}

/** The periods stand in ascending order, as whole numbers do among the members of any record. */
function toDisplayLimits(record: LimitTypeRecord): DisplayLimit[] {
  return Object.entries(record).flatMap(([period, value]) => {
    const limitInfo = readLimitInfo(value);
    return period.trim() && !Number.isNaN(Number(period)) && limitInfo ? { period, limitInfo } : [];
  });
}

/** What may be moved at once is what the strictest period allows. */
function getSmallestLimit(record: LimitTypeRecord = {}): Dollars {
  return Math.min(...toDisplayLimits(record).map(({ limitInfo }) => limitInfo.amount));
}

/** Infinity when no limit is known. */
export function getMaximumPull(limits: LimitsByType): Dollars {
  return getSmallestLimit(limits[LIMIT_TYPES.ACH_PULL]);
}

/** The kind of push that allows the most decides: any amount, where the ordinary one has no limit or none that is known. */
export function getMaximumPush(limits: LimitsByType): Dollars {
  const fastTypes = FAST_PUSH_TYPES.filter((type) => Object.keys(limits[type] ?? {}).length > 0);
  return Math.max(...[LIMIT_TYPES.ACH_PUSH, ...fastTypes].map((type) => getSmallestLimit(limits[type])));
}

/** The same for instant ones alone. */
export function getMaximumInstantPush(limits: LimitsByType): Dollars {
  return getSmallestLimit(limits[LIMIT_TYPES.FEDNOW_SEND]);
}

export const selectAllLimits = (state: StateWithLimits) => state.limits.data;
export const selectWireLimit = (state: StateWithLimits) => selectAllLimits(state)[LIMIT_TYPES.WIRE];

export const selectLimitType = createDeepEqualSelector(
  [selectAllLimits, (_state: StateWithLimits, type: string) => type],
  (limits, type) => limits[type] ?? null,
);

/** A type without anything to tell is left out. */
export const selectLimitsForDisplay = createDeepEqualSelector(
  [selectAllLimits, (_state: StateWithLimits, types: readonly string[]) => types],
  (limits, types): Record<string, DisplayLimit[]> =>
    Object.fromEntries(
      types.flatMap((type) => {
        const record = limits[type];
        return record && Object.values(record).some(Boolean) ? [[type, toDisplayLimits(record)]] : [];
      }),
    ),
);
