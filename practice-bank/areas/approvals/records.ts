/*
 * Defines approval requests and a sample set for one business. A request holds no details of the
 * payment, only its kind and id, which the routes use to find it.
 */
import type { Bank } from '../../bank.ts';
import { createRecords } from '../../server/records.ts';
import { ORGANISATION } from '../members/records.ts';

/** A request to approve a colleague's payment. `responder` is the member who approved or rejected it. */
export interface Approval {
  id: string;
  kind: 'wire' | 'ach_payment' | 'scheduled_ach_payment';
  /**
   * Id of a payment in the records that `kind` selects. It differs from the id of the request.
   */
  payment: string;
  requester: string;
  /**
   * Missing as long as nobody has decided, which is how pending requests are told from answered
   * ones.
   */
  responder?: string;
}

const APPROVALS: Approval[] = [
  { id: 'approval-timber', kind: 'wire', payment: 'wire-birch-1', requester: 'member-bruno' },
  { id: 'approval-saws', kind: 'wire', payment: 'wire-birch-2', requester: 'member-carl' },
  {
    id: 'approval-freight',
    kind: 'wire',
    payment: 'wire-birch-3',
    requester: 'member-bruno',
    responder: 'member-carl',
  },
  { id: 'approval-mill', kind: 'ach_payment', payment: 'ach-mill', requester: 'member-bruno' },
  {
    id: 'approval-printer',
    kind: 'scheduled_ach_payment',
    payment: 'ach-scheduled-printer',
    requester: 'member-bruno',
  },
];

export function createApprovals(bank: Bank) {
  // The key is the organization and not a member, so colleagues share one list.
  return createRecords(bank, 'approval', { [ORGANISATION.org_uuid]: APPROVALS });
}
