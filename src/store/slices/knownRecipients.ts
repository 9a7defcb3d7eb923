import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { entities } from '@/library';
import { actions as sessionActions } from './session';

type RecipientRecord = entities.recipients.RecipientRecord;

const slice = createSlice({
  name: 'knownRecipients',
  /** Recipients as the member has last read them in this session. Null if the member knows that the bank lists none. */
  initialState: {} as Record<string, RecipientRecord | null>,
  reducers: {
    set(state, { payload: { id, recipient } }: PayloadAction<{ id: string; recipient: RecipientRecord | null }>) {
      state[id] = recipient;
    },
  },
  extraReducers: (builder) => {
    builder.addCase(sessionActions.setStatus, (state, { payload }) => (payload === 'inactive' ? {} : state));
    builder.addCase(entities.recipients.actions.updateOne, (state, { payload }) => {
      // The member has entered this account. A saved profile also contains one, which a colleague may have changed.
      if (payload.ach_destination && !payload.name) {
        state[payload.id] = payload;
      }
    });
  },
});

export const { actions, reducer } = slice;
