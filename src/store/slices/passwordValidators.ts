import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { keepEqual } from '@/library';

/** A rule that a new password must follow. */
export interface PasswordValidator {
  name: string;
  helpText: string;
}

interface PasswordValidatorsReply {
  results: { name: string; help_text: string }[];
}

const slice = createSlice({
  name: 'passwordValidators',
  initialState: { data: [] as PasswordValidator[] },
  reducers: {
    receive(state, { payload }: PayloadAction<PasswordValidatorsReply>) {
      state.data = keepEqual(
        state.data,
        payload.results.map(({ name, help_text }) => ({ name, helpText: help_text })),
      );
    },
  },
});

export const { actions, reducer } = slice;
