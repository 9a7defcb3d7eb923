import { entities, getMsSince, readUser, type UserRecord } from '@/library';
import { resetStore } from '../older/actionCreators';
import type { AppThunk } from '../setupStore';
import { actions as biometricsActions } from '../slices/biometrics';
import { actions as localSettingsActions } from '../slices/localSettings';
import {
  readTokenResponse,
  selectIsSessionActive,
  selectLastActivityAt,
  selectSecret,
  selectSession,
  selectToken,
  selectUser,
  actions as sessionActions,
  type TokenResponse,
} from '../slices/session';
import { type InteractiveProfile, actions as profilesActions } from '../slices/userProfiles';
import { revokeAccess, revokeSavedAccess } from './leaveDevice';

// Who is signed in, and whom the device remembers. Each of these keeps the session and the saved profiles in step.

/** Writes what the session knows of its member into their saved profile. */
function syncProfile(): AppThunk {
  return (dispatch, getState) => {
    dispatch(profilesActions.update(selectSession(getState())));
  };
}

/** Forgets everything of the member, but neither the device's saved profiles nor its settings. */
export function logoutGracefully(): AppThunk {
  return (dispatch) => {
    dispatch(resetStore());
    // Whatever was asked for before would otherwise fit the next who stands there without a session.
    dispatch(sessionActions.giveUpSignIn());
  };
}

/** Throws when the reply holds no proper tokens or doesn't say whose they are. */
function validateSignInReply(arrived: TokenResponse): TokenResponse & { user: UserRecord } {
  const { user, ...tokens } = readTokenResponse(arrived);
  if (!user) {
    throw new Error('The tokens came without their user.');
  }
  return { ...tokens, user };
}

/**
 * Signs in whoever the tokens belong to. The order matters: another one would write one member's data into another's
 * profile.
 */
export function receiveSession(arrived: TokenResponse): AppThunk {
  return (dispatch, getState) => {
    const reply = validateSignInReply(arrived);
    const { id } = reply.user;
    const { session, userProfiles } = getState();
    const profile = userProfiles[id];
    const isSameMember = session.user?.id === id;
    if (session.user && !isSameMember) {
      dispatch(logoutGracefully());
    }
    // A reply without a refresh token leaves the earlier one in force.
    const refresh_token = reply.refresh_token ?? profile?.tokens?.refresh.value;
    dispatch(sessionActions.receive({ ...reply, refresh_token }));
    if (profile || !isSameMember) {
      dispatch(sessionActions.restoreSettings(profile ?? { activatedBiometric: false }));
    }
    dispatch(syncProfile());
  };
}

/** Saves the refresh token that comes for a member who has left meanwhile. The one that it was got with is spent. */
export function saveLateRefreshToken(spent: string, arrived: TokenResponse): AppThunk {
  return (dispatch) => {
    const { token_type: type, refresh_token: value } = readTokenResponse(arrived);
    if (value) {
      dispatch(profilesActions.replaceToken({ spent, refresh: { type, value } }));
    }
  };
}

/** Signs out and leaves the member of that profile as the one who can come back; nobody when there is no such profile. */
export function switchProfile(userId: string): AppThunk {
  return (dispatch, getState) => {
    const profile = getState().userProfiles[userId];
    dispatch(logoutGracefully());
    if (profile) {
      dispatch(sessionActions.installProfile(profile));
    }
  };
}

/** The ending that the member chose: they are signed out and remembered. */
export function lock(): AppThunk {
  return (dispatch, getState) => {
    const user = selectUser(getState());
    if (user) {
      dispatch(switchProfile(user.id));
      dispatch(sessionActions.skipBiometric());
    }
  };
}

/** The ending that the server forced: of the member's profile only the biometric choice stays. */
export function deactivateProfile(userId: string): AppThunk {
  return (dispatch) => {
    dispatch(logoutGracefully());
    dispatch(profilesActions.deactivate(userId));
  };
}

/**
 * The ending that forgets the device: nothing stays of any member. The device is clean at once, whatever becomes of the
 * requests. It rejects when the bank has kept the token.
 */
export function deleteTokenAndLogout(): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const tokens = { access_token: selectToken(getState()), secret: selectSecret(getState()) };
    for (const userId of Object.keys(getState().userProfiles)) {
      dispatch(removeProfile(userId));
    }
    dispatch(entities.transfers.paymentJournalActions.forget());
    dispatch(resetStore(true));
    await revokeAccess(tokens);
  };
}

/** Removes the profile of somebody who isn't signed in, and lets the bank send its messages for them elsewhere only. */
export function removeProfile(userId: string): AppThunk {
  return (dispatch, getState) => {
    const { session, userProfiles } = getState();
    const tokens = userProfiles[userId]?.tokens;
    dispatch(profilesActions.remove(userId));
    dispatch(biometricsActions.removeUser({ userId }));
    dispatch(entities.transfers.paymentJournalActions.forget(userId));
    if (tokens && session.user?.id !== userId) {
      // Nobody is left who could be told of a failure.
      revokeSavedAccess(tokens.refresh.value).catch(() => {});
    }
  };
}

/** Takes the reply to a change of the member's own data. Throws when it tells of nobody, or of somebody else. */
export function updateUser(reply: { user: UserRecord }): AppThunk {
  return (dispatch, getState) => {
    const user = readUser(reply.user);
    if (user.id !== selectUser(getState())?.id) {
      throw new Error('The reply is about another member.');
    }
    dispatch(sessionActions.updateUser(user));
    dispatch(syncProfile());
  };
}

export function updateBiometrics(isEnrolled?: boolean): AppThunk {
  return (dispatch) => {
    dispatch(sessionActions.enrollBiometric(isEnrolled));
    dispatch(syncProfile());
  };
}

/** Remembers whom the member switches to, who is greeted after signing in. */
export function prepareProfileSwitchSideEffects(profile: InteractiveProfile): AppThunk {
  return (dispatch) => {
    dispatch(localSettingsActions.setProfileToSwitchTo(profile));
  };
}

export function ackPossibleProfileSwitch(): AppThunk {
  return (dispatch) => {
    dispatch(localSettingsActions.clearProfileToSwitchTo());
  };
}

/** A tap and the screen that it opens are one activity. Everything that follows the store would look twice. */
const SAME_ACTIVITY_MS = 1000;

/** Counts as activity of a signed-in member. It never revives a session that ended, though nobody may have noticed yet. */
export function extendSession(): AppThunk {
  return (dispatch, getState) => {
    const state = getState();
    const latest = selectLastActivityAt(state);
    if (latest && selectIsSessionActive(state) && getMsSince(latest) >= SAME_ACTIVITY_MS) {
      dispatch(sessionActions.restartSession());
    }
  };
}
