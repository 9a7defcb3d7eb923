/*
 * Holds the signed-in user, which is null at first. On upsert, reuseEqualParts gets the stored
 * user along with the new one, which may be null too.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { reuseEqualParts } from '../../memo/reuseEqualParts';
import type { UserRecord } from './user';

const initialState: { user: UserRecord | null } = { user: null };

const slice = createSlice({
  name: 'user',
  initialState,
  reducers: {
    upsert(state, { payload }: PayloadAction<UserRecord | null>) {
      state.user = reuseEqualParts(state.user, payload);
    },
  },
});

export const userActions = slice.actions;
export const reducers = { user: slice.reducer };
