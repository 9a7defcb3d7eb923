import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { keepEqual } from '../../memo/keepEqual';
import type { InstitutionRecord, VAFApp } from './institution';

interface InstitutionState {
  /** Replaced whole by each load, so a setting that the institution removed goes too. */
  data: InstitutionRecord;
  /** The embedded application whose authorisation is under way. */
  authenticatingApp: VAFApp | null;
  isFetching: boolean;
  lastUpdated: number | null;
}

const initialState: InstitutionState = { data: {}, authenticatingApp: null, isFetching: false, lastUpdated: null };

const slice = createSlice({
  name: 'institution',
  initialState,
  reducers: {
    upsert(state, { payload }: PayloadAction<InstitutionRecord>) {
      state.data = keepEqual(state.data, payload);
    },
    updateAuthenticatingInstitutionApp(state, { payload }: PayloadAction<VAFApp | null>) {
      state.authenticatingApp = payload;
    },
  },
});

export const { actions } = slice;
export const reducers = { institution: slice.reducer };
