/*
 * Stores one signed URL per view, so that a new URL replaces the earlier one of the same view. The
 * entry passes through `readUrl` while the action is created, and the reducer then stores the
 * result.
 */
import { createEntityAdapter, createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { createRecordReader } from '../../requests/createRecordReader';
import { storeInCollection } from '../recordsById';

/** Signed URL of a view of the credit score provider. */
interface SavvyMoneyUrl {
  view: string;
  url: string;
}

const readUrl = createRecordReader<SavvyMoneyUrl>({ view: 'text', url: 'text' });

export const savvyMoneyAdapter = createEntityAdapter({ selectId: ({ view }: SavvyMoneyUrl) => view });

const slice = createSlice({
  name: 'savvyMoney',
  initialState: savvyMoneyAdapter.getInitialState(),
  reducers: {
    upsertSavvyMoneyUrl: {
      // If the reader throws here, no action is dispatched and the stored URL stays.
      prepare: (entry: SavvyMoneyUrl) => ({ payload: readUrl(entry) }),
      reducer(state, { payload }: PayloadAction<SavvyMoneyUrl>) {
        storeInCollection(savvyMoneyAdapter, state, [payload]);
      },
    },
  },
});

export const { actions } = slice;
export const reducers = { savvyMoney: slice.reducer };
