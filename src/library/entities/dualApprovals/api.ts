import type { Action } from '../../requests/action';

export const API = {
  fetchPendingDualApprovals: (): Action => ({ url: 'approval_requests/', options: { method: 'GET' } }),
  fetchRespondedDualApprovals: (): Action => ({ url: 'responded_approval_requests', options: { method: 'GET' } }),
};
