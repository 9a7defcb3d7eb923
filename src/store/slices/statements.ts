/*
 * Collects statement documents by id and tracks whether a request is running. `request` sets the
 * flag, and either `receive` or `fail` clears it. Received documents are added to the stored ones,
 * so that several pages can build up in one record.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { createRecordReader, storeRecords } from '@/library';
import { readTotal } from '../readTotal';

export interface StatementDocument {
  id: string;
  created_at: string;
  description?: string | null;
  type?: string;
  type_label?: string | null;
  url?: string | null;
}

interface StatementsReply {
  documents: StatementDocument[];
  meta?: { total?: number };
}

const readReply = createRecordReader<StatementsReply>({
  documents: [
    createRecordReader<StatementDocument>({
      id: 'id',
      created_at: 'label',
      'description?': 'text',
      'type?': 'text',
      'type_label?': 'text',
      'url?': 'text',
    }),
  ],
  'meta?': createRecordReader<NonNullable<StatementsReply['meta']>>({ 'total?': 'number' }),
});

interface StatementsState {
  isFetching: boolean;
  byId: Record<string, StatementDocument>;
  /** Null before the first page has been received. */
  total: number | null;
}

const initialState: StatementsState = { isFetching: false, byId: {}, total: null };

const slice = createSlice({
  name: 'statements',
  initialState,
  reducers: {
    request(state) {
      state.isFetching = true;
    },
    receive: {
      prepare: (reply: StatementsReply) => ({ payload: readReply(reply) }),
      reducer(state, { payload }: PayloadAction<StatementsReply>) {
        state.isFetching = false;
        // The documents are passed as well, because `meta` or its total may be missing from the
        // reply.
        state.total = readTotal(payload.meta, payload.documents);
        storeRecords(state.byId, payload.documents);
      },
    },
    // Leaves the documents and the total as they are, so earlier pages stay available. If the
    // first request fails, the total remains null.
    fail(state) {
      state.isFetching = false;
    },
  },
});

export const { actions, reducer } = slice;
