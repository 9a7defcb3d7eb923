/*
 * Reads wires and wire recipients from the Redux state. The selectors that return lists use
 * `createDeepEqualSelector`, because `Object.values` and `filter` build a new array on each run,
 * which `useSelector` would take for a change.
 */
import { createDeepEqualSelector } from '../../memo/createDeepEqualSelector';
import type { reducers } from './slice';
import type { WireRecipientRecord, WireRecord } from './wire';

export interface StateWithWires {
  wires: ReturnType<typeof reducers.wires>;
}

export function selectWire({ wires }: StateWithWires, id: string): WireRecord | undefined {
  return wires.byId[id];
}

/**
 * Compares the dates as text, which gives the order of time only if they share a sortable format
 * such as ISO 8601. A wire without a date sorts last.
 */
export function sortWires({ created_at: one = '' }: WireRecord, { created_at: other = '' }: WireRecord): number {
  return one === other ? 0 : one > other ? -1 : 1;
}

/** Returns the wires from an account, newest first. */
export const selectRecentWires = createDeepEqualSelector(
  [({ wires }: StateWithWires) => wires.byId, (_state: StateWithWires, accountId: string) => accountId],
  (byId, accountId) =>
    Object.values(byId)
      .filter(({ from_account }) => from_account === accountId)
      .sort(sortWires),
);

/**
 * Also true for an account whose list came back empty.
 */
export const selectAreRecentWiresLoaded = ({ wires }: StateWithWires, accountId: string) =>
  wires.listedAccountIds.includes(accountId);

export const selectWireRecipients = createDeepEqualSelector(
  [({ wires }: StateWithWires) => wires.recipients.byId],
  (byId) => Object.values(byId),
);

export const selectAreWireRecipientsLoaded = ({ wires }: StateWithWires) => wires.recipients.isKnown;

export function selectOneWireRecipient({ wires }: StateWithWires, id?: string): WireRecipientRecord | undefined {
  return id ? wires.recipients.byId[id] : undefined;
}
