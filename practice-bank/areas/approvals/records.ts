import type { Bank } from '../../bank.ts';
import { createRecords } from '../../server/records.ts';
import { ORGANISATION } from '../members/records.ts';

/** A payment that a colleague has asked for, and whoever has answered. */
export interface Approval {
  id: string;
  wire: string;
  requester: string;
  responder?: string;
}

const APPROVALS: Approval[] = [
  { id: 'approval-timber', wire: 'wire-birch-1', requester: 'member-vera' },
  { id: 'approval-saws', wire: 'wire-birch-2', requester: 'member-carl' },
  { id: 'approval-freight', wire: 'wire-birch-3', requester: 'member-vera', responder: 'member-carl' },
];

export function createApprovals(bank: Bank) {
  return createRecords(bank, 'approval', { [ORGANISATION.org_uuid]: APPROVALS });
}
