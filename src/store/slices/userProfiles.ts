import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { createDeepEqualSelector, formatUtils, reuseEqualParts, type UserRecord } from '@/library';

type ProfileUser = Pick<
  UserRecord,
  'id' | 'username' | 'first_name' | 'last_name' | 'org_name' | 'org_role' | 'org_uuid'
>;

interface RefreshToken {
  type: string;
  value: string;
}

/** A member who signed in on this device. A deactivated profile only keeps `activatedBiometric`. */
export interface SavedProfile {
  activatedBiometric: boolean;
  user?: ProfileUser;
  tokens?: { refresh: RefreshToken };
}

/** A saved profile for the profile switcher. */
export interface InteractiveProfile {
  id: string;
  name: string;
  username: string;
  displayName: string;
  active: boolean;
}

interface SessionToSave {
  user: UserRecord | null;
  tokens: { refresh: { type: string | null; value: string | null } };
  activatedBiometric: boolean;
}

interface ProfileToSave {
  user: ProfileUser | null;
  refresh: SessionToSave['tokens']['refresh'];
  activatedBiometric: boolean;
}

type UserProfilesState = Record<string, SavedProfile>;

function toProfileUser(user: UserRecord): ProfileUser {
  const { id, username, first_name, last_name, org_name, org_role, org_uuid } = user;
  return { id, username, first_name, last_name, org_name, org_role, org_uuid };
}

const slice = createSlice({
  name: 'userProfiles',
  initialState: {} as UserProfilesState,
  reducers: {
    update: {
      // Copies only the saved fields into the action, without the access token and its secret.
      prepare: ({ user, tokens: { refresh }, activatedBiometric }: SessionToSave) => ({
        payload: { user: user && toProfileUser(user), refresh, activatedBiometric: Boolean(activatedBiometric) },
      }),
      reducer(state, { payload: { user, refresh, activatedBiometric } }: PayloadAction<ProfileToSave>) {
        const { type, value } = refresh;
        const saved = user && state[user.id];
        // After the bank has rejected the refresh token, a saved profile is still updated, but none is created.
        const tokens = type && value ? { refresh: { type, value } } : saved?.tokens;
        if (user && tokens) {
          state[user.id] = reuseEqualParts(saved, { activatedBiometric, user, tokens });
        }
      },
    },
    deactivate(state, { payload: userId }: PayloadAction<string>) {
      const profile = state[userId];
      if (profile) {
        state[userId] = { activatedBiometric: profile.activatedBiometric };
      }
    },
    remove(state, { payload: userId }: PayloadAction<string>) {
      delete state[userId];
    },
    /** Refresh tokens can be used only once. Replaces a used token in every profile that still has it. */
    replaceToken(state, { payload: { spent, refresh } }: PayloadAction<{ spent: string; refresh: RefreshToken }>) {
      for (const { tokens } of Object.values(state)) {
        if (tokens?.refresh.value === spent) {
          tokens.refresh = refresh;
        }
      }
    },
  },
});

export const { actions, reducer } = slice;

interface StateWithProfiles {
  userProfiles: UserProfilesState;
  session: { user: UserRecord | null };
}

export const selectProfiles = createDeepEqualSelector(
  [(state: StateWithProfiles) => state.userProfiles, (state: StateWithProfiles) => state.session.user?.id],
  (profileMap, currentUserId) => ({ profileMap, currentUserId }),
);

/** Masks a username after its first 4 characters, or 5 for test users, whose names all start with "test". */
export function maskUsername(username: string): string {
  return `${username.slice(0, username.startsWith('test') ? 5 : 4)}*******`;
}

function toInteractiveProfile(user: ProfileUser, currentUserId: string | undefined): InteractiveProfile {
  const { id, first_name, last_name, org_name } = user;
  const username = user.username ?? '';
  const name = org_name ? formatUtils.titlecaseUnlessMixedCase(org_name) : [first_name, last_name].join(' ').trim();
  return { id, name, username, displayName: name || maskUsername(username), active: id === currentUserId };
}

/** Returns the profiles that can be selected: the active one first, the others by name. */
export const selectInteractiveProfiles = createDeepEqualSelector([selectProfiles], ({ profileMap, currentUserId }) =>
  Object.values(profileMap)
    .flatMap(({ user, tokens }) => (user && tokens ? toInteractiveProfile(user, currentUserId) : []))
    .sort(
      (one, other) => Number(other.active) - Number(one.active) || one.displayName.localeCompare(other.displayName),
    ),
);
