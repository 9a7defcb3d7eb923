import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { createRecordReader } from '../../requests/createRecordReader';
import { isCompleteList, type ListPage, readListPage } from '../../requests/listPage';
import { removeRecords, storeRecords } from '../recordsById';
import { type ApprovalRequestRecord, type DualApproval, readApprovalRequest, toDualApproval } from './approvalRequest';

/** A list of requests, or the single request that was just approved or rejected. */
export interface ApprovalRequestsReply {
  approval_requests?: ApprovalRequestRecord[] | null;
  approval_request?: ApprovalRequestRecord | null;
  meta?: ListPage;
}

const readReply = createRecordReader<ApprovalRequestsReply>({
  'approval_requests?': [readApprovalRequest],
  'approval_request?': readApprovalRequest,
  'meta?': readListPage,
});

/** Whether a response contains only pending requests, and whether it contains all of them or just one page. */
type ListKind = Record<'arePending' | 'areAll', boolean>;

const initialState: { byId: Record<string, DualApproval> } = { byId: {} };

const slice = createSlice({
  name: 'dualApprovals',
  initialState,
  reducers: {
    /**
     * Stores approval requests. The slices of the payments handle this action too. A pending request that is missing
     * from a complete list is removed, because another user has decided on it or withdrawn it.
     */
    receive: {
      prepare(reply: ApprovalRequestsReply, arePending = false) {
        const { approval_request, approval_requests, meta } = readReply(reply);
        return {
          payload: approval_request ? [approval_request] : (approval_requests ?? []),
          meta: { arePending, areAll: Boolean(approval_requests && isCompleteList(approval_requests, meta)) },
        };
      },
      reducer(state, { payload, meta }: PayloadAction<ApprovalRequestRecord[], string, ListKind>) {
        const approvals = payload.map(toDualApproval);
        if (meta.arePending && meta.areAll) {
          const ids = new Set(approvals.map(({ id }) => id));
          removeRecords(state.byId, ({ id, responder }) => !responder && !ids.has(id));
        }
        // The list may be older than a stored decision, which is final.
        const isNews = ({ id }: DualApproval) => !meta.arePending || !state.byId[id]?.responder;
        storeRecords(state.byId, approvals.filter(isNews));
      },
    },
  },
});

export const dualApprovalsActions = slice.actions;
export const reducers = { dualApprovals: slice.reducer };
