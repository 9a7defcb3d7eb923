import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { entities } from '@/library';
import { actions as sessionActions } from './session';

type RecipientRecord = entities.recipients.RecipientRecord;

/**
 * A recipient as the member last saw or entered them in this session. Null after the member has seen a toast that the bank
 * can't show the recipient. "new" and "changed" mean that a toast has reported the recipient, or a new account, and that the
 * member hasn't had time to read it.
 */
type KnownRecipient = RecipientRecord | null | 'new' | 'changed';

const slice = createSlice({
  name: 'knownRecipients',
  initialState: {} as Record<string, KnownRecipient>,
  reducers: {
    set(state, { payload: { id, recipient } }: PayloadAction<{ id: string; recipient: KnownRecipient }>) {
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
