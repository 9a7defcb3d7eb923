/*
 * Builds the requests that list approval requests and send a decision on one of them.
 */
import type { Action } from '../../requests/action';

export type ApprovalDecision = 'approve' | 'reject';

export const API = {
  fetchPendingDualApprovals: (): Action => ({ url: 'approval_requests/', options: { method: 'GET' } }),
  fetchRespondedDualApprovals: (): Action => ({ url: 'responded_approval_requests', options: { method: 'GET' } }),
  // The id is encoded so that a character such as a slash can't change the path.
  actionDualApproval: (id: string, action: ApprovalDecision): Action => ({
    url: `approval_requests/${encodeURIComponent(id)}`,
    options: { method: 'POST', payload: { action } },
  }),
};
