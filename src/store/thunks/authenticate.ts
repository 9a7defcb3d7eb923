/*
 * Exchanges a login and password for tokens and makes them the current session. The thunk marks
 * the session slice as being created, sends the request with `fetchApi` because there is no token
 * to sign with yet, and passes the reply to `receiveSession`. Errors clear the mark and reach the
 * caller.
 */
import { fetchApi } from '@/api/fetchApi';
import type { AppThunk } from '../setupStore';
import { ERROR_TOAST_ID } from '../slices/appLoading';
import { selectSessionId, actions as sessionActions, type TokenResponse } from '../slices/session';
import { actions as toastsActions } from '../slices/toasts';
import { SessionEndedError } from './sendSigned';
import { receiveSession } from './session';
import { API, SKIP_CHALLENGE_ID } from './tokenRequests';

interface Credentials {
  login: string;
  password: string;
  oneTimePassword?: string;
  deviceId?: string;
  /** If true, the server returns the member's MFA devices before it sends a code. */
  preventPreemptiveChallenge?: boolean;
}

/** Signs in from the enrolment form. Rejects if the request fails. The sign-in screen uses `useAuthenticate`. */
export function authenticate(credentials: Credentials): AppThunk<Promise<void>> {
  const { login, password, oneTimePassword, deviceId, preventPreemptiveChallenge } = credentials;
  return async (dispatch, getState) => {
    dispatch(toastsActions.closeToast(ERROR_TOAST_ID));
    // Thrown outside the `try`, so a rejected second call doesn't dispatch `fail()` and end the
    // first call's progress.
    if (getState().session.isCreating) {
      throw new Error('Already logging in.');
    }
    dispatch(sessionActions.create());
    const { url, options } = API.authenticate({
      username: login,
      password,
      one_time_password: oneTimePassword,
      device_id: preventPreemptiveChallenge ? SKIP_CHALLENGE_ID : deviceId,
    });
    const session = selectSessionId(getState());
    try {
      const reply = (await (await fetchApi(url, options)).json()) as TokenResponse;
      // If another member signed in during the request, the ids differ and this reply must not
      // replace their session.
      if (selectSessionId(getState()) !== session) {
        throw new SessionEndedError('The session changed before the tokens were received.');
      }
      dispatch(receiveSession(reply));
    } catch (error) {
      dispatch(sessionActions.fail());
      throw error;
    }
  };
}
