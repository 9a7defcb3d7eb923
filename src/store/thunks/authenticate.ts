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
  /** Learn the member's devices before a code is sent to one of them. */
  preventPreemptiveChallenge?: boolean;
}

/** Signs in with a password, for the enrolment form. Rejects with the error of the request; screens use `useAuthenticate`. */
export function authenticate(credentials: Credentials): AppThunk<Promise<void>> {
  const { login, password, oneTimePassword, deviceId, preventPreemptiveChallenge } = credentials;
  return async (dispatch, getState) => {
    dispatch(toastsActions.closeToast(ERROR_TOAST_ID));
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
      if (selectSessionId(getState()) !== session) {
        throw new SessionEndedError('Somebody else has signed in before the tokens came.');
      }
      dispatch(receiveSession(reply));
    } catch (error) {
      dispatch(sessionActions.fail());
      throw error;
    }
  };
}
