/*
 * Keeps the user's member numbers in the store: `receive` passes the reply through a record reader
 * before the reducer sorts and stores the numbers.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { createRecordReader, reuseEqualParts } from '@/library';

interface MembershipsReply {
  /** Member numbers that are linked to the user. */
  memberships: string[];
}

const readReply = createRecordReader<MembershipsReply>({ memberships: ['id'] });

const initialState: { data: string[] } = { data: [] };

const slice = createSlice({
  name: 'memberships',
  initialState,
  reducers: {
    receive: {
      prepare: (reply: MembershipsReply) => ({ payload: readReply(reply) }),
      reducer(state, { payload }: PayloadAction<MembershipsReply>) {
        // `sort` works in place, so it gets a copy and leaves the payload's array unchanged. The
        // order is by character: "10" comes before "9".
        state.data = reuseEqualParts(state.data, [...payload.memberships].sort());
      },
    },
  },
});

export const { actions, reducer } = slice;

/** Returns the member numbers, sorted as strings. */
export function selectMemberships(state: { memberships: typeof initialState }): string[] {
  return state.memberships.data;
}
