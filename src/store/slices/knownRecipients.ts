import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { entities } from '@/library';
import { actions as sessionActions } from './session';

type RecipientRecord = entities.recipients.RecipientRecord;

const slice = createSlice({
  name: 'knownRecipients',
  /**
   * Recipients by id, as the member last saw or entered them in this session. Null after the member has seen a toast
   * that the bank can't show the recipient.
   */
  initialState: {} as Record<string, RecipientRecord | null>,
  reducers: {
    set(state, { payload: { id, recipient } }: PayloadAction<{ id: string; recipient: RecipientRecord | null }>) {
      state[id] = recipient;
    },
  },
  extraReducers: (builder) => {
    builder.addCase(sessionActions.setStatus, (state, { payload }) => (payload === 'inactive' ? {} : state));
    builder.addCase(entities.recipients.actions.updateOne, (state, { payload }) => {
      // A record without a name contains the account that the member has just entered. A record with a name is a full
      // profile from the bank, in which a colleague may have changed the account.
      if (payload.ach_destination && !payload.name) {
        state[payload.id] = payload;
      }
    });
  },
});

export const { actions, reducer } = slice;
