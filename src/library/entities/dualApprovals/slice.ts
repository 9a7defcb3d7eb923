import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { createRecordReader } from '../../requests/createRecordReader';
import { isCompleteList, type ListPage, readListPage } from '../../requests/listPage';
import { removeRecords, storeRecords } from '../recordsById';
import { type ApprovalRequestRecord, type DualApproval, readApprovalRequest, toDualApproval } from './approvalRequest';

/** A list, or the one request that somebody has just decided on. */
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

/** Whether a list is of those that wait for an answer, and whether it has come as a whole. */
type ListKind = Record<'arePending' | 'areAll', boolean>;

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
        // Somebody may have answered since the list was written, and nobody takes an answer back.
        const isNews = ({ id }: DualApproval) => !meta.arePending || !state.byId[id]?.responder;
        storeRecords(state.byId, approvals.filter(isNews));
      },
    },
  },
});

export const dualApprovalsActions = slice.actions;
export const reducers = { dualApprovals: slice.reducer };
