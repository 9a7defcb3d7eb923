import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { entities } from '@/library';
import { actions as sessionActions } from './session';

type RecipientRecord = entities.recipients.RecipientRecord;

/**
 * A recipient as the member last saw or entered them in this session. Null after the member has seen a toast that the bank
 * can't show the recipient. A toast reports a new recipient or account: "reading" means that it has just appeared, "new" and
 * "changed" that the member closed it before they could read it.
 */
export type KnownRecipient = RecipientRecord | null | 'reading' | 'new' | 'changed';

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
