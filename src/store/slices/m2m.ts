import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { createRecordReader, mapById, reuseEqualParts, storeRecords } from '@/library';

/** Another member of the institution, saved as a payment recipient. */
export interface MemberFriend {
  id: string;
  /** Name that the member gave to the recipient. */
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
  /** True once the recipients have been fetched. Until then, the list is incomplete. */
  isKnown: boolean;
  byId: Record<string, MemberFriend>;
}

const initialState: MemberFriendsState = { isKnown: false, byId: {} };

const slice = createSlice({
  name: 'm2m',
  initialState,
  reducers: {
    /** Replaces all stored recipients. */
    receive: {
      prepare: (reply: MemberFriendsReply) => ({ payload: { memberFriends: readReply(reply).member_friends } }),
      reducer(state, { payload }: PayloadAction<{ memberFriends: MemberFriend[] }>) {
        state.isKnown = true;
        state.byId = reuseEqualParts(state.byId, mapById(payload.memberFriends));
      },
    },
    /** Adds recipients without setting `isKnown`, because the full list may not have been fetched yet. */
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

// `selectFriends` and `selectFriendOptions` return a new array at every call, so `useSelector` needs `isEqual`.

export function selectFriends(state: StateWithFriends): MemberFriend[] {
  return Object.values(state.m2m.byId).sort((one, other) => (one.description < other.description ? -1 : 1));
}

export const selectAreFriendsLoaded = ({ m2m }: StateWithFriends) => m2m.isKnown;

export function selectFriendOptions(state: StateWithFriends): { id: string; value: string }[] {
  return selectFriends(state).map(({ id, description }) => ({ id, value: description }));
}
