import { fetchApi } from '@/api/fetchApi';
import type { UserRecord } from '@/library';
import { buildConfiguration } from '@/platform/buildConfiguration';
import { resetStore } from '../older/actionCreators';
import type { AppThunk } from '../setupStore';
import { actions as localSettingsActions } from '../slices/localSettings';
import {
  readTokenResponse,
  selectSession,
  selectToken,
  selectUser,
  actions as sessionActions,
  type TokenResponse,
} from '../slices/session';
import { type InteractiveProfile, actions as profilesActions } from '../slices/userProfiles';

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
  };
}

/** Throws when the reply holds no proper tokens or doesn't say whose they are. */
export function readSignIn(arrived: TokenResponse): TokenResponse & { user: UserRecord } {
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
    const reply = readSignIn(arrived);
    const { id } = reply.user;
    const { session, userProfiles } = getState();
    const profile = userProfiles[id];
    if (session.user && session.user.id !== id) {
      dispatch(logoutGracefully());
    }
    dispatch(sessionActions.receive(reply));
    if (profile) {
      dispatch(sessionActions.restoreSettings(profile));
    }
    dispatch(syncProfile());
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
 * request, whose failure rejects.
 */
export function deleteTokenAndLogout(): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const token = selectToken(getState());
    dispatch(resetStore(true));
    const payload = { token, client_id: buildConfiguration.CLIENT_ID };
    await fetchApi('tokens', { method: 'DELETE', payload, isJsonResponse: false });
  };
}

export function removeProfile(userId: string): AppThunk {
  return (dispatch) => {
    dispatch(profilesActions.remove(userId));
  };
}

/** Takes the reply to a change of the member's own data. */
export function updateUser({ user }: { user: UserRecord }): AppThunk {
  return (dispatch) => {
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

/** Counts as activity of a signed-in member. It never revives a session that ended. */
export function extendSession(): AppThunk {
  return (dispatch, getState) => {
    if (selectSession(getState()).status === 'active') {
      dispatch(sessionActions.restartSession());
    }
  };
}
