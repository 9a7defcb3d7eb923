import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { reuseEqualParts } from '../../memo/reuseEqualParts';
import type { InstitutionRecord, VAFApp } from './institution';

interface InstitutionState {
  /** Replaced completely by each response, so that removed settings disappear. */
  data: InstitutionRecord;
  /** Outcome of the latest request. A failed request keeps the previous `data`. */
  outcome: 'awaited' | 'failed' | 'answered';
  /** The embedded application that the member is authorising. */
  authenticatingApp: VAFApp | null;
  isFetching: boolean;
  lastUpdated: number | null;
}

const initialState: InstitutionState = {
  data: {},
  outcome: 'awaited',
  authenticatingApp: null,
  isFetching: false,
  lastUpdated: null,
};

const slice = createSlice({
  name: 'institution',
  initialState,
  reducers: {
    upsert(state, { payload }: PayloadAction<InstitutionRecord>) {
      state.data = reuseEqualParts(state.data, payload);
      state.outcome = 'answered';
    },
    request(state) {
      state.outcome = 'awaited';
    },
    fail(state) {
      state.outcome = 'failed';
    },
    updateAuthenticatingInstitutionApp(state, { payload }: PayloadAction<VAFApp | null>) {
      state.authenticatingApp = payload;
    },
  },
});

export const { actions } = slice;
export const reducers = { institution: slice.reducer };
