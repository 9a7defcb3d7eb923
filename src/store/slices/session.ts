import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import merge from 'deepmerge';
import { type FetchApiOptions, fetchApi } from '@/api/fetchApi';
import { createDeepEqualSelector, type Network, type UserRecord, userActions } from '@/library';

/** The body of every successful token reply. */
export interface TokenResponse {
  token_type: string;
  access_token: string;
  /** Signs the requests made with the access token. */
  secret: string;
  expires_in: number;
  refresh_token: string;
  user?: UserRecord;
}

interface SessionState {
  isCreating: boolean;
  tokens: {
    /** Lives in memory only. */
    access: {
      type: string | null;
      value: string | null;
      secret: string | null;
      expiresIn: number | null;
      lastUpdated: number | null;
    };
    refresh: { type: string | null; value: string | null };
  };
  /**
   * When the member's present stretch of being signed in began, and null while nobody is signed in. Token refreshes
   * don't change it. Late replies to an earlier stretch are told by it.
   */
  startedAt: number | null;
  authenticatedAt: number | null;
  lastAuthenticatedActivityAt: number | null;
  user: UserRecord | null;
  activatedBiometric: boolean;
  skipBiometric: boolean;
  status: 'active' | 'inactive';
}

const initialState: SessionState = {
  isCreating: false,
  tokens: {
    access: { type: null, value: null, secret: null, expiresIn: null, lastUpdated: null },
    refresh: { type: null, value: null },
  },
  startedAt: null,
  authenticatedAt: null,
  lastAuthenticatedActivityAt: null,
  user: null,
  activatedBiometric: false,
  skipBiometric: false,
  status: 'inactive',
};

const slice = createSlice({
  name: 'session',
  initialState,
  reducers: {
    receive: {
      prepare: (reply: TokenResponse) => ({ payload: { reply, receivedAt: Date.now() } }),
      reducer(state, { payload }: PayloadAction<{ reply: TokenResponse; receivedAt: number }>) {
        const { reply, receivedAt } = payload;
        const isSameMember = state.tokens.access.value && (!reply.user || reply.user.id === state.user?.id);
        state.startedAt = isSameMember ? state.startedAt : receivedAt;
        state.isCreating = false;
        state.tokens = {
          access: {
            type: reply.token_type,
            value: reply.access_token,
            secret: reply.secret,
            expiresIn: reply.expires_in,
            lastUpdated: receivedAt,
          },
          refresh: { type: reply.token_type, value: reply.refresh_token },
        };
        state.authenticatedAt = receivedAt;
        state.lastAuthenticatedActivityAt = receivedAt;
        state.user = reply.user ?? state.user;
      },
    },
    updateUser(state, { payload }: PayloadAction<UserRecord>) {
      state.user = payload;
      state.isCreating = false;
    },
    /** Merges nested records member by member and appends lists. */
    patchUser(state, { payload }: PayloadAction<Partial<UserRecord>>) {
      state.user = merge<UserRecord>(state.user ?? {}, payload);
    },
    clearAccessToken(state) {
      state.tokens.access = initialState.tokens.access;
      state.startedAt = null;
    },
  },
  extraReducers: (builder) => {
    builder.addCase(userActions.upsert, (state, { payload }) => {
      state.user = payload;
    });
  },
});

export const { actions, reducer } = slice;

interface StateWithSession {
  session: SessionState;
}

export function selectToken(state: StateWithSession): string {
  return state.session.tokens.access.value ?? '';
}

export function selectSecret(state: StateWithSession): string {
  return state.session.tokens.access.secret ?? '';
}

/** Changes when a member signs in or out or another takes their place, and at nothing else. */
export function selectSessionMark({ session }: StateWithSession): string {
  return `${session.user?.id} ${session.startedAt}`;
}

/** `fetchApi` with the session's token and secret. It stays the same function while they do. */
export const selectAuthdFetchApi = createDeepEqualSelector(
  [selectToken, selectSecret],
  (token, secret): Network['fetchApi'] =>
    (url, options?: FetchApiOptions) =>
      fetchApi(url, { ...options, token, secret }),
);
