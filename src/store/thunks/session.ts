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

// Thunks for signing in and out. They keep the session and the saved profiles consistent.

/** Saves the session's user, refresh token and biometric setting in the user's profile. */
function syncProfile(): AppThunk {
  return (dispatch, getState) => {
    dispatch(profilesActions.update(selectSession(getState())));
  };
}

/** Signs the member out. The saved profiles and the device's settings are kept. */
export function logoutGracefully(): AppThunk {
  return (dispatch) => {
    dispatch(resetStore());
    // Changes the session id, so that late responses to earlier requests are dropped.
    dispatch(sessionActions.giveUpSignIn());
  };
}

/** Throws if the response contains no valid tokens or no user. */
function validateSignInReply(arrived: TokenResponse): TokenResponse & { user: UserRecord } {
  const { user, ...tokens } = readTokenResponse(arrived);
  if (!user) {
    throw new Error('The response contains no user.');
  }
  return { ...tokens, user };
}

/**
 * Signs in the user of a token response. The order of the actions prevents one member's data from being saved in
 * another's profile.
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
    // If the response has no refresh token, the previous one remains valid.
    const refresh_token = reply.refresh_token ?? profile?.tokens?.refresh.value;
    dispatch(sessionActions.receive({ ...reply, refresh_token }));
    if (profile || !isSameMember) {
      dispatch(sessionActions.restoreSettings(profile ?? { activatedBiometric: false }));
    }
    dispatch(syncProfile());
  };
}

/** Saves a refresh token that arrives after the sign-out, because the previous one (`spent`) can't be used again. */
export function saveLateRefreshToken(spent: string, arrived: TokenResponse): AppThunk {
  return (dispatch) => {
    const { token_type: type, refresh_token: value } = readTokenResponse(arrived);
    if (value) {
      dispatch(profilesActions.replaceToken({ spent, refresh: { type, value } }));
    }
  };
}

/** Signs the member out, and selects a saved profile for the next sign-in if there is one with this user id. */
export function switchProfile(userId: string): AppThunk {
  return (dispatch, getState) => {
    const profile = getState().userProfiles[userId];
    dispatch(logoutGracefully());
    if (profile) {
      dispatch(sessionActions.installProfile(profile));
    }
  };
}

/** Signs the member out at their own request. The profile stays selected for the next sign-in. */
export function lock(): AppThunk {
  return (dispatch, getState) => {
    const user = selectUser(getState());
    if (user) {
      dispatch(switchProfile(user.id));
      dispatch(sessionActions.skipBiometric());
    }
  };
}

/** Signs the member out after the server has ended their access. The profile only keeps the biometric setting. */
export function deactivateProfile(userId: string): AppThunk {
  return (dispatch) => {
    dispatch(logoutGracefully());
    dispatch(profilesActions.deactivate(userId));
  };
}

/** Deletes all members from the device, even offline. Rejects if the access token wasn't revoked. */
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

/** Removes a saved profile. If its member isn't signed in, also revokes their access at the bank. */
export function removeProfile(userId: string): AppThunk {
  return (dispatch, getState) => {
    const { session, userProfiles } = getState();
    const tokens = userProfiles[userId]?.tokens;
    dispatch(profilesActions.remove(userId));
    dispatch(biometricsActions.removeUser({ userId }));
    dispatch(entities.transfers.paymentJournalActions.forget(userId));
    if (tokens && session.user?.id !== userId) {
      // An error is ignored, because the profile no longer exists.
      revokeSavedAccess(tokens.refresh.value).catch(() => {});
    }
  };
}

/** Stores the user after a profile change. Throws if the response doesn't contain the signed-in member. */
export function updateUser(reply: { user: UserRecord }): AppThunk {
  return (dispatch, getState) => {
    const user = readUser(reply.user);
    if (user.id !== selectUser(getState())?.id) {
      throw new Error('The response contains another user.');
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

/** Saves the selected profile, so that its member is greeted after the sign-in. */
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

/** Activity within this time after the last one is ignored, to avoid unnecessary store updates. */
const SAME_ACTIVITY_MS = 1000;

/** Restarts the inactivity timeout of a signed-in member. An expired session stays expired. */
export function extendSession(): AppThunk {
  return (dispatch, getState) => {
    const state = getState();
    const latest = selectLastActivityAt(state);
    if (latest && selectIsSessionActive(state) && getMsSince(latest) >= SAME_ACTIVITY_MS) {
      dispatch(sessionActions.restartSession());
    }
  };
}
