import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { createRecordReader } from '../../requests/createRecordReader';
import { storeRecords } from '../recordsById';
import { type ApprovalRequestRecord, type DualApproval, readApprovalRequest, toDualApproval } from './approvalRequest';

/** A list, or the one request that somebody has just decided on. */
export interface ApprovalRequestsReply {
  approval_requests?: ApprovalRequestRecord[] | null;
  approval_request?: ApprovalRequestRecord | null;
}

const readReply = createRecordReader<ApprovalRequestsReply>({
  'approval_requests?': [readApprovalRequest],
  'approval_request?': readApprovalRequest,
});

const initialState: { byId: Record<string, DualApproval> } = { byId: {} };

const slice = createSlice({
  name: 'dualApprovals',
  initialState,
  reducers: {
    /** The slices of the payments listen too, and take theirs out of the requests. */
    receive: {
      prepare(reply: ApprovalRequestsReply) {
        const { approval_request, approval_requests } = readReply(reply);
        return { payload: approval_request ? [approval_request] : (approval_requests ?? []) };
      },
      reducer(state, { payload }: PayloadAction<ApprovalRequestRecord[]>) {
        storeRecords(state.byId, payload.map(toDualApproval));
      },
    },
  },
});

export const dualApprovalsActions = slice.actions;
export const reducers = { dualApprovals: slice.reducer };
