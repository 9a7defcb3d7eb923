/*
 * Signs a member in through a challenge and response. The first request asks the bank for a nonce,
 * the device signs it after a biometric scan, and the second request sends the nonce back with the
 * signature. The reply to that request is dispatched as the new session. The scan takes time,
 * during which the member can change, so the profile is compared again before anything is sent or
 * shown.
 */
import { useStore } from 'react-redux';
import { useToasts } from '@/hooks/useToasts';
import { useL10n } from '@/l10n';
import { type Action, createRecordReader, type SendOptions, useRequestWithFeedback } from '@/library';
import { buildConfiguration } from '@/platform/buildConfiguration';
import type { RootState } from '@/store/reducers';
import { selectUser, type TokenResponse } from '@/store/slices/session';
import { receiveSession } from '@/store/thunks/session';
import { useStoreDispatch } from '@/store/useStoreDispatch';
import { useActiveUserProfile } from '../profiles/useLoginSwitcher';
import { useHasBioAuthenticationFeature } from './biometricFeatures';
import { useBiometricsSignature } from './useBiometricsSignature';
import { useDescribeSignatureError } from './useDescribeSignatureError';
import { useDeviceUUID } from './useDeviceUUID';

export interface NonceReply {
  nonce: string;
}
/**
 * Also used by the sudo flow, whose initialization replies with the same shape.
 */
export const readNonceReply = createRecordReader<NonceReply>({ nonce: 'text' });

interface Verification {
  nonce: string;
  userId: string;
  clientId: string;
  deviceId: string;
  bioSignature: string;
}

/**
 * Both requests set disableAuth, because they are part of signing in. The signature travels in a
 * header, while the body carries the nonce that it was made for.
 */
const API = {
  initialize: (user_id: string, device_id: string): Action => ({
    url: 'biometrics/initialization/',
    options: { method: 'POST', payload: { user_id, device_id }, disableAuth: true },
  }),
  verify: ({ nonce, userId, clientId, deviceId, bioSignature }: Verification): Action => ({
    url: 'biometrics/verification/',
    options: {
      method: 'POST',
      payload: { nonce, user_id: userId, device_id: deviceId, client_id: clientId },
      customHeaders: { 'bio-signature': bioSignature },
      disableAuth: true,
    },
  }),
};

/** Signs a member in by signing a nonce from the bank with the device's key pair. */
export function useBiometricAuthentication() {
  const store = useStore<RootState>();
  const dispatch = useStoreDispatch();
  const { t } = useL10n();
  const { throwToast } = useToasts();
  const isEnabled = useHasBioAuthenticationFeature();
  const userId = useActiveUserProfile()?.id;
  const deviceId = useDeviceUUID();
  const createSignature = useBiometricsSignature();
  const describeProblem = useDescribeSignatureError();
  // Each step has its own request state, so that loading can combine the two below.
  const initialization = useRequestWithFeedback();
  const verification = useRequestWithFeedback();
  const messaging = {
    toast: {
      error: t('login-toast-error-connection-error', 'A connection error has occurred. Please try again later.'),
    },
  };

  // Takes the prompt's texts first and the options second, so that a caller can wrap the returned
  // function, for instance in an attempt limit.
  const authenticateWithBiometrics =
    (promptMessage: string, isFaceId: boolean) =>
    (options: Pick<SendOptions, 'onError'> = {}): void => {
      const clientId = buildConfiguration.CLIENT_ID;
      // Ends silently: without the feature, a saved profile or a client id, no request is sent, no
      // toast appears and onError isn't called.
      if (!isEnabled || !userId || !clientId) {
        return;
      }
      const signAndVerify = async ({ nonce }: NonceReply) => {
        const bioSignature = await createSignature(promptMessage, nonce);
        // userId is the value from the render that started the attempt, while the store is read
        // afresh after the scan. A difference means that the signature belongs to someone else's
        // attempt.
        if (selectUser(store.getState())?.id !== userId) {
          // Another profile was selected during the biometric scan.
          return;
        }
        // Follows the profile check, so that a failed scan for one member isn't reported to the
        // next.
        if (!bioSignature) {
          throwToast({ kind: 'error', message: describeProblem(isFaceId) });
          return;
        }
        verification.send<TokenResponse>({
          action: API.verify({ nonce, userId, clientId, deviceId, bioSignature }),
          messaging,
          onData: (reply) => dispatch(receiveSession(reply)),
        });
      };
      // The caller's options are spread first, so they can't replace the action or the handlers
      // set here. Their onError belongs to this request and isn't passed on to the verification.
      initialization.send<NonceReply>({
        ...options,
        action: API.initialize(userId, deviceId),
        messaging,
        onData: readNonceReply,
        onSuccess: signAndVerify,
      });
    };
  return { loading: initialization.loading || verification.loading, authenticateWithBiometrics };
}
