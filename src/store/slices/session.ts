import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import merge from 'deepmerge';
import { type FetchApiOptions, fetchApi } from '@/api/fetchApi';
import { getSignedHeaders } from '@/api/signature';
import {
  type AddressRecord,
  type ClockReading,
  createDeepEqualSelector,
  createRecordReader,
  getClockReading,
  getMsSince,
  type Network,
  readUser,
  reuseEqualParts,
  User,
  type UserRecord,
  userActions,
} from '@/library';
import { actions as profilesActions, type SavedProfile } from './userProfiles';

/** A member who does nothing for this long is signed out, and what was typed before a sign-in waits no longer either. */
export const SESSION_TIMEOUT_SECONDS = 900;

/** The body of every successful token reply. */
export interface TokenResponse {
  token_type: string;
  access_token: string;
  /** Signs the requests made with the access token. A bank that gives none wants no signature. */
  secret?: string;
  expires_in?: number;
  /** Absent for members whom the bank lets no device remember. */
  refresh_token?: string;
  user?: UserRecord;
}

const readReply = createRecordReader<Omit<TokenResponse, 'token_type'> & { token_type?: string }>({
  'token_type?': 'text',
  access_token: 'text',
  'secret?': 'text',
  'expires_in?': 'number',
  'refresh_token?': 'text',
  'user?': readUser,
});

/** A token whose type isn't told is of the usual one. */
export function readTokenResponse(value: unknown): TokenResponse {
  const reply = readReply(value);
  return { ...reply, token_type: reply.token_type ?? 'Bearer' };
}

export interface SessionState {
  /** A password sign-in of the enrolment form is running. */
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
   * When the member's present stretch of being signed in began. While nobody is signed in, when a sign-in was last given
   * up, if any was. Token refreshes don't change it. Late replies to an earlier stretch are told by it.
   */
  startedAt: number | null;
  /** The time of the last token reply, from which the longest time of being signed in counts. */
  authenticatedAt: number | null;
  /** The member may be idle for a while from here on. */
  lastAuthenticatedActivityAt: ClockReading | null;
  /** Stays when the access token goes, so that the sign-in screen can greet a returning member. */
  user: UserRecord | null;
  /** This member signs in on this device by face or finger. */
  activatedBiometric: boolean;
  /** The next sign-in screen doesn't ask for face or finger by itself. */
  skipBiometric: boolean;
  /** "inactive" from the moment the member has been idle for too long. */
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
    create(state) {
      state.isCreating = true;
    },
    fail(state) {
      state.isCreating = false;
    },
    receive: {
      prepare: (reply: TokenResponse) => ({ payload: { reply, received: getClockReading() } }),
      reducer(state, { payload }: PayloadAction<{ reply: TokenResponse; received: ClockReading }>) {
        const { reply, received } = payload;
        const receivedAt = received.phoneTime;
        const isSameMember = state.tokens.access.value && (!reply.user || reply.user.id === state.user?.id);
        state.startedAt = (isSameMember && state.startedAt) || receivedAt;
        state.isCreating = false;
        state.tokens = {
          access: {
            type: reply.token_type,
            value: reply.access_token,
            secret: reply.secret ?? null,
            expiresIn: reply.expires_in ?? null,
            lastUpdated: receivedAt,
          },
          refresh: { type: reply.token_type, value: reply.refresh_token ?? null },
        };
        state.authenticatedAt = receivedAt;
        state.lastAuthenticatedActivityAt = received;
        // At once, because a moment of "inactive" would count as a sign-out and take the new token away.
        state.status = 'active';
        if (reply.user) {
          state.user = reuseEqualParts(state.user, reply.user);
        }
      },
    },
    updateUser(state, { payload }: PayloadAction<UserRecord>) {
      state.user = reuseEqualParts(state.user, payload);
      state.isCreating = false;
    },
    /** Merges nested records member by member and appends lists. */
    patchUser(state, { payload }: PayloadAction<Partial<UserRecord>>) {
      state.user = merge<UserRecord>(state.user ?? {}, payload);
    },
    /** Nobody waits for a sign-in any more, so whoever it would have signed in isn't. Who is signed in stays so. */
    giveUpSignIn: {
      prepare: () => ({ payload: Date.now() }),
      reducer(state, { payload }: PayloadAction<number>) {
        if (!state.tokens.access.value) {
          state.startedAt = payload;
          state.isCreating = false;
        }
      },
    },
    clearAccessToken(state) {
      state.tokens.access = initialState.tokens.access;
      state.startedAt = null;
    },
    enrollBiometric: {
      prepare: (isEnrolled: boolean | null = true) => ({ payload: Boolean(isEnrolled) }),
      reducer(state, { payload }: PayloadAction<boolean>) {
        state.activatedBiometric = payload;
      },
    },
    skipBiometric: {
      prepare: (shouldSkip = true) => ({ payload: shouldSkip }),
      reducer(state, { payload }: PayloadAction<boolean>) {
        state.skipBiometric = payload;
      },
    },
    setStatus(state, { payload }: PayloadAction<SessionState['status']>) {
      state.status = payload;
      if (payload === 'inactive') {
        state.startedAt = null;
      }
    },
    /** The member did something, so the time of being idle starts anew. */
    restartSession: {
      prepare: (phoneTime?: number) => ({ payload: getClockReading(phoneTime) }),
      reducer(state, { payload }: PayloadAction<ClockReading>) {
        state.lastAuthenticatedActivityAt = payload;
      },
    },
    /** Nobody is signed in afterwards: the profile's member is remembered and can come back. */
    installProfile: ({ startedAt }, { payload }: PayloadAction<SavedProfile>) => ({
      ...initialState,
      startedAt,
      user: payload.user ?? null,
      tokens: { ...initialState.tokens, ...payload.tokens },
      activatedBiometric: payload.activatedBiometric,
    }),
    restoreSettings(state, { payload }: PayloadAction<SavedProfile>) {
      state.activatedBiometric = payload.activatedBiometric ?? false;
    },
  },
  extraReducers: (builder) => {
    builder.addCase(userActions.upsert, (state, { payload }) => {
      state.user = reuseEqualParts(state.user, payload);
    });
    builder.addCase(profilesActions.replaceToken, ({ tokens }, { payload: { spent, refresh } }) => {
      if (tokens.refresh.value === spent) {
        tokens.refresh = refresh;
      }
    });
  },
});

export const { actions, reducer } = slice;

interface StateWithSession {
  session: SessionState;
}

export function selectSession(state: StateWithSession): SessionState {
  return state.session;
}

export function selectAccessToken(state: StateWithSession): SessionState['tokens']['access'] {
  return state.session.tokens.access;
}

export function selectToken(state: StateWithSession): string {
  return state.session.tokens.access.value ?? '';
}

export function selectSecret(state: StateWithSession): string {
  return state.session.tokens.access.secret ?? '';
}

/** Changes when a member signs in or out or another takes their place, and at nothing else. */
export function selectSessionId({ session }: StateWithSession): string {
  return `${session.user?.id} ${session.startedAt}`;
}

/** `fetchApi` with the session's token and secret. It stays the same function while they do. */
export const selectAuthdFetchApi = createDeepEqualSelector(
  [selectToken, selectSecret],
  (token, secret): Network['fetchApi'] =>
    (url, options?: FetchApiOptions) =>
      fetchApi(url, { ...options, token, secret }),
);

/**
 * The authorisation headers for an image view. The record stays the same while the token does, so that a picture isn't
 * loaded anew with every drawing.
 */
export const selectAuthHeaders = createDeepEqualSelector([selectToken, selectSecret], getSignedHeaders);

export function selectAuthenticatedAt(state: StateWithSession): number | null {
  return state.session.authenticatedAt;
}

export function selectLastActivityAt(state: StateWithSession): ClockReading | null {
  return state.session.lastAuthenticatedActivityAt;
}

export function selectSessionStatus(state: StateWithSession): SessionState['status'] {
  return state.session.status;
}

export function isRecentActivity(activityAt: ClockReading | null): boolean {
  return activityAt !== null && getMsSince(activityAt) <= SESSION_TIMEOUT_SECONDS * 1000;
}

/** Timers stand still while the phone sleeps, so the clock is asked as well. */
export function selectIsSessionActive({ session }: StateWithSession): boolean {
  return session.status === 'active' && isRecentActivity(session.lastAuthenticatedActivityAt);
}

export function selectUser(state: StateWithSession): UserRecord | null {
  return state.session.user;
}

export const selectCurrentBUser = createDeepEqualSelector([selectUser], (user) => User.deserialize(user));

export function selectUserHasPhone(state: StateWithSession): boolean {
  return Boolean(selectCurrentBUser(state)?.phone?.number);
}

const NO_FEATURES: NonNullable<UserRecord['features']> = {};

export function selectUserFeatures(state: StateWithSession): NonNullable<UserRecord['features']> {
  return state.session.user?.features ?? NO_FEATURES;
}

/** The address marked as primary, else the first, unless its type is an empty text. */
export function selectPrimaryAddress(state: StateWithSession): AddressRecord | null {
  const addresses = state.session.user?.addresses ?? [];
  const address = addresses.find(({ type }) => type === 'primary') ?? addresses[0];
  const type: string | undefined = address?.type;
  return address && type !== '' ? address : null;
}

export function selectBiometricsEnabled(state: StateWithSession): boolean {
  return state.session.activatedBiometric;
}

export function selectSkippedBiometrics(state: StateWithSession): boolean {
  return state.session.skipBiometric;
}
