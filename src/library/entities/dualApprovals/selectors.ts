/*
 * Selects approval requests from the store by payment kind, by whether someone has responded, by
 * status or by payment id. The list selectors are all built from small tests by
 * `createListSelector`, and the selectors by status filter such a list further. Lists come newest
 * first and are compared by content, so a store update that leaves a list equal doesn't produce a
 * new one. The lookups of a single approval are plain functions without memoization.
 */
import { createDeepEqualSelector } from '../../memo/createDeepEqualSelector';
import type { DualApproval, DualApprovalStatus } from './approvalRequest';
import type { reducers } from './slice';

interface StateWithDualApprovals {
  dualApprovals: ReturnType<typeof reducers.dualApprovals>;
}

/** Compares two approvals, so that the newest is sorted first. */
export function sortDualApprovals(
  { created_at: one = '' }: DualApproval,
  { created_at: other = '' }: DualApproval,
): number {
  // The dates are compared as text, which gives the order in time only if they share a format that
  // starts with the largest unit. An approval without `created_at` goes last.
  return one === other ? 0 : one > other ? -1 : 1;
}

const selectById = ({ dualApprovals }: StateWithDualApprovals) => dualApprovals.byId;

type Test = (approval: DualApproval) => boolean;

const isWire: Test = ({ wire }) => Boolean(wire);
const isACH: Test = ({ ach }) => Boolean(ach);
const isScheduledACH: Test = ({ scheduledACH }) => Boolean(scheduledACH);
const isForPayment: Test = (approval) => isWire(approval) || isACH(approval) || isScheduledACH(approval);
/** True until a user approves or rejects the request, regardless of the payment's state. */
const isPending: Test = ({ responder }) => !responder;
/**
 * Together with `isPending` this splits the approvals in two: each one passes exactly one of both
 * tests.
 */
const isResponded: Test = ({ responder }) => Boolean(responder);

/**
 * An approval must pass all the tests. Without any test, `every` is true and the list contains all
 * approvals.
 */
function createListSelector(...tests: Test[]) {
  // `filter` returns a new array, so sorting in place doesn't touch the store.
  return createDeepEqualSelector([selectById], (byId) =>
    Object.values(byId)
      .filter((approval) => tests.every((test) => test(approval)))
      .sort(sortDualApprovals),
  );
}

export const selectAllDualApprovals = createListSelector();
export const selectWireDualApprovals = createListSelector(isWire);
export const selectACHDualApprovals = createListSelector(isACH);
export const selectScheduledACHDualApprovals = createListSelector(isScheduledACH);

export const selectPendingDualApprovalsWires = createListSelector(isWire, isPending);
export const selectPendingDualApprovalsACH = createListSelector(isACH, isPending);
export const selectPendingDualApprovalsScheduledACH = createListSelector(isScheduledACH, isPending);
/**
 * Pending here means without a responder, which differs from the status "pending". An expired
 * request that nobody answered is in this list, although its `status` is "expired".
 */
export const selectAllPendingDualApprovalsWireOrACHOrScheduled = createListSelector(isForPayment, isPending);

export const selectRespondedDualApprovalsWires = createListSelector(isWire, isResponded);
export const selectRespondedDualApprovalsACH = createListSelector(isACH, isResponded);
export const selectRespondedDualApprovalsScheduledACH = createListSelector(isScheduledACH, isResponded);
export const selectAllRespondedDualApprovalsWireOrACH = createListSelector(isForPayment, isResponded);

/**
 * The status is the second argument of the resulting selector. The order of the list is kept,
 * because `filter` doesn't change it.
 */
function createSelectorByStatus(selectList: ReturnType<typeof createListSelector>) {
  return createDeepEqualSelector(
    [selectList, (_state: StateWithDualApprovals, status: DualApprovalStatus) => status],
    (approvals, status) => approvals.filter((approval) => approval.status === status),
  );
}

export const selectWireDualApprovalsByStatus = createSelectorByStatus(selectWireDualApprovals);
export const selectACHDualApprovalsByStatus = createSelectorByStatus(selectACHDualApprovals);

export function selectDualApproval(state: StateWithDualApprovals, id: string): DualApproval | undefined {
  return selectById(state)[id];
}

/**
 * Searches all approvals, because the store is keyed by the request's id and not by the payment's.
 * An approval without this kind of payment has undefined in the field and can't equal a string id.
 * If several match, the first one in the store is returned.
 */
function createFindByPaymentId(kind: 'wire' | 'ach' | 'scheduledACH') {
  return (state: StateWithDualApprovals, paymentId: string): DualApproval | undefined =>
    Object.values(selectById(state)).find((approval) => approval[kind] === paymentId);
}

export const selectDualApprovalForWire = createFindByPaymentId('wire');
export const selectDualApprovalForACH = createFindByPaymentId('ach');
export const selectDualApprovalForScheduledACH = createFindByPaymentId('scheduledACH');
