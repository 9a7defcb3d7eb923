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

/** Inactivity after which a member is signed out. Signed-out screens delete typed text after the same time. */
export const SESSION_TIMEOUT_SECONDS = 900;

export interface TokenResponse {
  token_type: string;
  access_token: string;
  /** Key for signing requests. If undefined, the bank expects no signatures. */
  secret?: string;
  expires_in?: number;
  /** Undefined for members who may not stay remembered on a device. */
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

/** Validates a token response. The token type defaults to "Bearer". */
export function readTokenResponse(value: unknown): TokenResponse {
  const reply = readReply(value);
  return { ...reply, token_type: reply.token_type ?? 'Bearer' };
}

export interface SessionState {
  /** True while a sign-in from the enrolment form is in progress. */
  isCreating: boolean;
  tokens: {
    /** Kept in memory only, never persisted. */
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
   * Start of the session or, while no member is signed in, time of the last cancelled sign-in. Responses to requests
   * from before this time are dropped, so a token refresh doesn't change it.
   */
  startedAt: number | null;
  /** Time of the last token response. The maximum session duration starts then. */
  authenticatedAt: number | null;
  /** Time of the member's last activity. The inactivity timeout starts then. */
  lastAuthenticatedActivityAt: ClockReading | null;
  /** Kept after the access token is cleared, so that the sign-in screen can greet a returning member. */
  user: UserRecord | null;
  /** True if the member has enabled biometric sign-in on this device. */
  activatedBiometric: boolean;
  /** True if the next sign-in screen must not open the biometric prompt automatically. */
  skipBiometric: boolean;
  /** "inactive" before the sign-in and after the inactivity timeout. */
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
        // Set together with the token, because the access token is cleared while the status is "inactive".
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
    /** Merges nested records field by field and appends arrays. */
    patchUser(state, { payload }: PayloadAction<Partial<UserRecord>>) {
      state.user = merge<UserRecord>(state.user ?? {}, payload);
    },
    /** Cancels a sign-in in progress, whose response is then ignored. Has no effect on a signed-in member. */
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
    /** Restarts the inactivity timeout. */
    restartSession: {
      prepare: (phoneTime?: number) => ({ payload: getClockReading(phoneTime) }),
      reducer(state, { payload }: PayloadAction<ClockReading>) {
        state.lastAuthenticatedActivityAt = payload;
      },
    },
    /** Selects a saved profile for the sign-in screen. Its member isn't signed in yet. */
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

/** Returns an id that only changes when a member signs in or out, or is replaced by another. */
export function selectSessionId({ session }: StateWithSession): string {
  return `${session.user?.id} ${session.startedAt}`;
}

/** Returns `fetchApi` with the session's token and secret. */
export const selectAuthdFetchApi = createDeepEqualSelector(
  [selectToken, selectSecret],
  (token, secret): Network['fetchApi'] =>
    (url, options?: FetchApiOptions) =>
      fetchApi(url, { ...options, token, secret }),
);

/**
 * Returns the authorisation headers for images, as a stable reference, so that a re-render doesn't load the images
 * again.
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

/** Checks the time of the last activity, and not only the status, because timers stop while the phone sleeps. */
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

/** Returns the primary address, or else the first one. Returns null if the type of that address is empty. */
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
