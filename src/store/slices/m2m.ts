import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { createRecordReader, mapById, reuseEqualParts, storeRecords } from '@/library';

/** Another member of the institution whom this one pays. */
export interface MemberFriend {
  id: string;
  /** The member's name for them. */
  description: string;
  to_account?: string;
  to_account_number?: string;
  beneficiary_name?: string;
  relationship?: string | null;
}

export interface MemberFriendsReply {
  member_friends: MemberFriend[];
}

const readReply = createRecordReader<MemberFriendsReply>({
  member_friends: [
    createRecordReader<MemberFriend>({
      id: 'id',
      description: 'label',
      'to_account?': 'id',
      'to_account_number?': 'text',
      'beneficiary_name?': 'text',
      'relationship?': 'text',
    }),
  ],
});

interface MemberFriendsState {
  /** Until then nobody can say that there are none. */
  isKnown: boolean;
  byId: Record<string, MemberFriend>;
}

const initialState: MemberFriendsState = { isKnown: false, byId: {} };

const slice = createSlice({
  name: 'm2m',
  initialState,
  reducers: {
    /** These are all there are. */
    receive: {
      prepare: (reply: MemberFriendsReply) => ({ payload: { memberFriends: readReply(reply).member_friends } }),
      reducer(state, { payload }: PayloadAction<{ memberFriends: MemberFriend[] }>) {
        state.isKnown = true;
        state.byId = reuseEqualParts(state.byId, mapById(payload.memberFriends));
      },
    },
    /** What was added tells nothing of the others. */
    add: {
      prepare: (reply: MemberFriendsReply) => ({ payload: readReply(reply).member_friends }),
      reducer(state, { payload }: PayloadAction<MemberFriend[]>) {
        storeRecords(state.byId, payload);
      },
    },
    remove(state, { payload: id }: PayloadAction<string>) {
      delete state.byId[id];
    },
  },
});

export const { actions, reducer } = slice;

type StateWithFriends = { m2m: MemberFriendsState };

// Both build a new list at every call, so screens compare what they get by content.

export function selectFriends(state: StateWithFriends): MemberFriend[] {
  return Object.values(state.m2m.byId).sort((one, other) => (one.description < other.description ? -1 : 1));
}

export const selectAreFriendsLoaded = ({ m2m }: StateWithFriends) => m2m.isKnown;

export function selectFriendOptions(state: StateWithFriends): { id: string; value: string }[] {
  return selectFriends(state).map(({ id, description }) => ({ id, value: description }));
}
