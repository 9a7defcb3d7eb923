import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { createRecordReader } from '../../requests/createRecordReader';
import { removeRecords, storeRecords } from '../recordsById';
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
    /**
     * The slices of the payments listen too, and take theirs out of the requests. What isn't among all that wait has been
     * decided on or taken back elsewhere: nobody may be asked for an answer to it.
     */
    receive: {
      prepare(reply: ApprovalRequestsReply, areAllPending = false) {
        const { approval_request, approval_requests } = readReply(reply);
        return {
          payload: approval_request ? [approval_request] : (approval_requests ?? []),
          meta: { areAllPending: areAllPending && Boolean(approval_requests) },
        };
      },
      reducer(state, { payload, meta }: PayloadAction<ApprovalRequestRecord[], string, { areAllPending: boolean }>) {
        const approvals = payload.map(toDualApproval);
        if (meta.areAllPending) {
          const ids = new Set(approvals.map(({ id }) => id));
          removeRecords(state.byId, ({ id, responder }) => !responder && !ids.has(id));
        }
        // Somebody may have answered since the list was written, and nobody takes an answer back.
        const isNews = ({ id }: DualApproval) => !meta.areAllPending || !state.byId[id]?.responder;
        storeRecords(state.byId, approvals.filter(isNews));
      },
    },
  },
});

export const dualApprovalsActions = slice.actions;
export const reducers = { dualApprovals: slice.reducer };
