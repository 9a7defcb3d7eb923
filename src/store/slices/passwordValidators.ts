/*
 * Keeps a list of validators, each with a name and a help text, in a Redux slice. A reply goes
 * through the record reader in the prepare step, and the reducer then renames `help_text` to
 * `helpText` and replaces the whole list.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { createRecordReader, reuseEqualParts } from '@/library';

interface PasswordValidator {
  name: string;
  helpText: string;
}

interface PasswordValidatorsReply {
  results: { name: string; help_text: string }[];
}

const readReply = createRecordReader<PasswordValidatorsReply>({
  results: [createRecordReader<PasswordValidatorsReply['results'][number]>({ name: 'label', help_text: 'text' })],
});

/**
 * The list starts empty, so an empty list doesn't tell whether a reply has been received.
 */
const initialState: { data: PasswordValidator[] } = { data: [] };

const slice = createSlice({
  name: 'passwordValidators',
  initialState,
  reducers: {
    receive: {
      prepare: (reply: PasswordValidatorsReply) => ({ payload: readReply(reply) }),
      reducer(state, { payload }: PayloadAction<PasswordValidatorsReply>) {
        state.data = reuseEqualParts(
          state.data,
          payload.results.map(({ name, help_text }) => ({ name, helpText: help_text })),
        );
      },
    },
  },
});

export const { actions, reducer } = slice;

export function selectPasswordValidators(state: { passwordValidators: typeof initialState }): PasswordValidator[] {
  return state.passwordValidators.data;
}
