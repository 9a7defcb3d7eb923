import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { reuseEqualParts } from '../../memo/reuseEqualParts';
import { createRecordReader } from '../../requests/createRecordReader';
import type { Cents } from '../../utils/money';
import { addRecentChange, applyRecentChanges, type RecentChanges, type TimedAction } from '../recentChanges';
import { mapById, storeRecords } from '../recordsById';

/** A saved wire. The member adds missing fields each time they send it. */
export interface FedwireTemplateRecord {
  id: string;
  name?: string;
  /** Sent with each wire that is created from the template. */
  version_id?: string | null;
  /** Id of a wire recipient. */
  recipient?: string;
  /** Id of the source account. */
  source_account?: string;
  amount?: Cents | null;
  memo?: string | null;
  wire_reason?: string | null;
  last_used?: string | null;
}

const readTemplate = createRecordReader<FedwireTemplateRecord>({
  id: 'id',
  'name?': 'text',
  'version_id?': 'id',
  'recipient?': 'id',
  'source_account?': 'id',
  'amount?': 'amount',
  'memo?': 'text',
  'wire_reason?': 'text',
  'last_used?': 'text',
});

const readTemplates = createRecordReader<{ templates: FedwireTemplateRecord[] }>({ templates: [readTemplate] });

interface TemplatesState {
  /** True once the templates have been loaded. An empty `byId` then means that there are none. */
  isKnown: boolean;
  byId: Record<string, FedwireTemplateRecord>;
  recentChanges: RecentChanges<FedwireTemplateRecord>;
}

const initialState: TemplatesState = { isKnown: false, byId: {}, recentChanges: {} };

const slice = createSlice({
  name: 'fedwireTemplates',
  initialState,
  reducers: {
    /** Replaces all stored templates, except for changes that the server doesn't return yet. */
    upsertAll: {
      prepare: (templates: FedwireTemplateRecord[]) => ({
        payload: readTemplates({ templates }).templates,
        meta: Date.now(),
      }),
      reducer(state, { payload, meta: now }: TimedAction<FedwireTemplateRecord[]>) {
        state.isKnown = true;
        state.byId = reuseEqualParts(state.byId, applyRecentChanges(state.recentChanges, mapById(payload), now));
      },
    },
    /** Stores a template that the member has created or changed. */
    updateOne: {
      prepare: (template: FedwireTemplateRecord) => ({ payload: readTemplate(template), meta: Date.now() }),
      reducer(state, { payload, meta: now }: TimedAction<FedwireTemplateRecord>) {
        addRecentChange(state.recentChanges, payload, state.byId[payload.id], now);
        storeRecords(state.byId, [payload]);
      },
    },
    deleteOne(state, { payload: id }: PayloadAction<string>) {
      delete state.byId[id];
      delete state.recentChanges[id];
    },
  },
});

export const { actions } = slice;
export const reducers = { fedwireTemplates: slice.reducer };
