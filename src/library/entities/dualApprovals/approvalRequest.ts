/*
 * Defines approval requests as the server sends them and the smaller form kept in the store.
 * `readApprovalRequest` reads the server's form, and `toDualApproval` turns it into a
 * `DualApproval`, in which payments are reduced to ids and users to an id and a name. The status
 * is worked out once, during this conversion, so it changes only when the request is converted and
 * stored again.
 */
import { User } from '../../models/User';
import { createRecordReader } from '../../requests/createRecordReader';
import { type ACHPaymentRecord, readACHPayment } from '../achPayments/achPayment';
import { readUser, type UserRecord } from '../user/user';
import { readWire, type WireRecord } from '../wires/wire';

/** A payment that requires the approval of a second user. */
export interface ApprovalRequestRecord {
  uuid: string;
  created_at?: string;
  requester?: UserRecord | null;
  /** The user who approved or rejected the payment, if any. */
  responder?: UserRecord | null;
  wire?: WireRecord | null;
  ach_payment?: ACHPaymentRecord | null;
  scheduled_ach_payment?: ACHPaymentRecord | null;
}

export const readApprovalRequest = createRecordReader<ApprovalRequestRecord>({
  uuid: 'id',
  'created_at?': 'text',
  'requester?': readUser,
  'responder?': readUser,
  'wire?': readWire,
  'ach_payment?': readACHPayment,
  'scheduled_ach_payment?': readACHPayment,
});

export type DualApprovalStatus = 'approved' | 'rejected' | 'pending' | 'expired' | 'unknown';

/** Approval status by payment state. */
export const STATUS_TYPE_FROM_STATE: Readonly<Record<string, DualApprovalStatus>> = Object.freeze({
  analyzing: 'approved',
  pending: 'approved',
  review: 'approved',
  processing: 'approved',
  processed: 'approved',
  rejected: 'rejected',
  canceled: 'rejected',
  awaiting_approval: 'pending',
  rejected_approval: 'rejected',
  schedule_approved: 'approved',
  schedule_awaiting_approval: 'pending',
  schedule_rejected: 'rejected',
  approval_expired: 'expired',
  expired: 'expired',
});

interface Person {
  id: string;
  name: string;
}

/** An approval request in the store. `wire`, `ach` and `scheduledACH` are ids of payments in their own slices. */
export interface DualApproval {
  id: string;
  created_at?: string;
  wire?: string;
  ach?: string;
  scheduledACH?: string;
  requester: Person | null;
  responder: Person | null;
  status: DualApprovalStatus;
}

/**
 * Undefined and null both become null, so a missing `responder` has a single form in the store.
 */
function toPerson(record: UserRecord | null | undefined): Person | null {
  return record ? { id: record.id, name: User.deserialize(record).getDescription() } : null;
}

function getStatus({ wire, ach_payment, scheduled_ach_payment }: ApprovalRequestRecord): DualApprovalStatus {
  // The first payment present decides the status, in the order wire, ACH, scheduled ACH.
  const payment = wire ?? ach_payment ?? scheduled_ach_payment;
  // `dual_approval_state` is used only if `state` is empty. For example, a payment with a null
  // `state` and the approval state "schedule_rejected" is "rejected". A state that isn't in the
  // table gives "approved", and "unknown" is left for requests without a payment.
  return payment
    ? (STATUS_TYPE_FROM_STATE[payment.state || payment.dual_approval_state || ''] ?? 'approved')
    : 'unknown';
}

/** False for the user's own requests and for expired ones. */
export function canBeDecidedBy(userId: string | undefined, { status, requester }: DualApproval): boolean {
  // If `userId` is undefined and the request has no requester, the two compare as equal and the
  // result is false.
  return status !== 'expired' && requester?.id !== userId;
}

/**
 * The payment keys are added only for payments that exist, so a request for a wire has no `ach` or
 * `scheduledACH` key at all. The full payments aren't kept here, and their own slices must store
 * them from the same action.
 */
export function toDualApproval(request: ApprovalRequestRecord): DualApproval {
  const { uuid, created_at, requester, responder, wire, ach_payment, scheduled_ach_payment } = request;
  return {
    id: uuid,
    created_at,
    ...(wire && { wire: wire.id }),
    ...(ach_payment && { ach: ach_payment.id }),
    ...(scheduled_ach_payment && { scheduledACH: scheduled_ach_payment.id }),
    requester: toPerson(requester),
    responder: toPerson(responder),
    status: getStatus(request),
  };
}
