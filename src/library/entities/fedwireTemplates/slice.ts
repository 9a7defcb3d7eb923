import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { reuseEqualParts } from '../../memo/reuseEqualParts';
import { createRecordReader } from '../../requests/createRecordReader';
import type { Cents } from '../../utils/money';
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
}

const initialState: TemplatesState = { isKnown: false, byId: {} };

const slice = createSlice({
  name: 'fedwireTemplates',
  initialState,
  reducers: {
    /** Replaces all stored templates. */
    upsertAll: {
      prepare: (templates: FedwireTemplateRecord[]) => ({ payload: readTemplates({ templates }).templates }),
      reducer(state, { payload }: PayloadAction<FedwireTemplateRecord[]>) {
        state.isKnown = true;
        state.byId = reuseEqualParts(state.byId, mapById(payload));
      },
    },
    updateOne: {
      prepare: (template: FedwireTemplateRecord) => ({ payload: readTemplate(template) }),
      reducer(state, { payload }: PayloadAction<FedwireTemplateRecord>) {
        storeRecords(state.byId, [payload]);
      },
    },
    deleteOne(state, { payload: id }: PayloadAction<string>) {
      delete state.byId[id];
    },
  },
});

export const { actions } = slice;
export const reducers = { fedwireTemplates: slice.reducer };
