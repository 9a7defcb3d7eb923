/*
 * Keeps the ACH companies in an entity collection sorted by `company_name`. `setMany` passes the
 * given list through `readCompanies` in its prepare step, so the reducer only works on the result
 * of that reading. The reducer then builds a whole new collection from the payload and hands it to
 * `reuseEqualParts` together with the current state.
 */
import { createEntityAdapter, createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { reuseEqualParts } from '../../memo/reuseEqualParts';
import { createRecordReader } from '../../requests/createRecordReader';

/** A company name under which a business originates ACH payments. */
export interface ACHCompanyRecord {
  id: string;
  company_name: string;
  /** Identifier of the company in the ACH network. */
  company_id?: string;
}

const readCompanies = createRecordReader<{ companies: ACHCompanyRecord[] }>({
  companies: [createRecordReader<ACHCompanyRecord>({ id: 'id', company_name: 'label', 'company_id?': 'id' })],
});

export const adapter = createEntityAdapter<ACHCompanyRecord>({
  sortComparer: (one, other) => one.company_name.localeCompare(other.company_name),
});

const slice = createSlice({
  name: 'achCompanies',
  initialState: adapter.getInitialState(),
  reducers: {
    /** Replaces all stored companies. */
    setMany: {
      // The list is wrapped in an object and unwrapped again because the reader is defined for an
      // object with a `companies` field.
      prepare: (companies: ACHCompanyRecord[]) => ({ payload: readCompanies({ companies }).companies }),
      reducer: (state, { payload }: PayloadAction<ACHCompanyRecord[]>) =>
        reuseEqualParts(state, adapter.setAll(adapter.getInitialState(), payload)),
    },
  },
});

export const { actions } = slice;
export const reducers = { achCompanies: slice.reducer };
