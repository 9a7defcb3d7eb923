import { createDeepEqualSelector } from '../../memo/createDeepEqualSelector';
import type { Dollars } from '../../utils/money';
import { LIMIT_TYPES } from './limitTypes';
import type { LimitInfo, LimitTypeRecord, reducer } from './slice';

interface StateWithLimits {
  limits: ReturnType<typeof reducer>;
}

type LimitsByType = StateWithLimits['limits']['data'];

export interface DisplayLimit {
  /** Number of days, such as "1" or "30". */
  period: string;
  limitInfo: LimitInfo;
}

/** Instant push types, which have separate limits from the standard ACH push. */
const FAST_PUSH_TYPES = ['immediate_ach_push', LIMIT_TYPES.FEDNOW_SEND];

/** Returns undefined if the period has no limit. `amount_available` defaults to the full amount. */
function readLimitInfo(value: unknown): LimitInfo | undefined {
  const { amount, amount_available = amount }: Partial<LimitInfo> = Object(value);
  return amount === undefined || amount_available === undefined ? undefined : { amount, amount_available };
}

/** The periods are in ascending order, because JavaScript sorts integer keys. */
function toDisplayLimits(record: LimitTypeRecord): DisplayLimit[] {
  return Object.entries(record).flatMap(([period, value]) => {
    const limitInfo = readLimitInfo(value);
    return period.trim() && !Number.isNaN(Number(period)) && limitInfo ? { period, limitInfo } : [];
  });
}

/** Returns the lowest limit of all periods, or Infinity without limits. */
function getSmallestLimit(record: LimitTypeRecord = {}): Dollars {
  return Math.min(...toDisplayLimits(record).map(({ limitInfo }) => limitInfo.amount));
}

/** Returns Infinity if no limit is known. */
export function getMaximumIncomingAmount(limits: LimitsByType): Dollars {
  return getSmallestLimit(limits[LIMIT_TYPES.ACH_PULL]);
}

/** Returns the highest limit of all push types, or Infinity if the standard push has no known limit. */
export function getMaximumOutgoingAmount(limits: LimitsByType): Dollars {
  const fastTypes = FAST_PUSH_TYPES.filter((type) => Object.keys(limits[type] ?? {}).length > 0);
  return Math.max(...[LIMIT_TYPES.ACH_PUSH, ...fastTypes].map((type) => getSmallestLimit(limits[type])));
}

/** Returns the limit of instant pushes, or Infinity if it is unknown. */
export function getMaximumInstantOutgoingAmount(limits: LimitsByType): Dollars {
  return getSmallestLimit(limits[LIMIT_TYPES.FEDNOW_SEND]);
}

export const selectAllLimits = (state: StateWithLimits) => state.limits.data;
export const selectWireLimit = (state: StateWithLimits) => selectAllLimits(state)[LIMIT_TYPES.WIRE];

export const selectLimitType = createDeepEqualSelector(
  [selectAllLimits, (_state: StateWithLimits, type: string) => type],
  (limits, type) => limits[type] ?? null,
);

/** Omits types without limits. */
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
