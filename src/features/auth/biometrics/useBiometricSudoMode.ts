/*
 * Confirms a signed-in member's identity with biometrics before a sensitive action. It first
 * checks that this method can be used at all, then fetches a nonce, has the device sign it and
 * sends the signature for verification. The result steers the caller: true means confirmed, false
 * means falling back to a one-time code, and a rejection means that the attempt failed. Attempts
 * are counted across calls, and the count restarts after a success or once the limit is exceeded.
 */
import { useCallback } from 'react';
import { useStore } from 'react-redux';
import type { EstablishSudoOptions } from '@/hooks/session/SudoContext';
import { useToasts } from '@/hooks/useToasts';
import { useL10n } from '@/l10n';
import { type Action, useErrorToast, useReferenceTo, useRequestWithoutErrorHandling } from '@/library';
import type { RootState } from '@/store/reducers';
import { selectSessionId } from '@/store/slices/session';
import { usePageLoader } from '@/ui/loaders';
import { sendAndGetData } from '../sendAndGetData';
import { useBiometricsDevices } from './biometricDevices';
import { useHasBiometricsSudoModeFeature } from './biometricFeatures';
import { useAttemptLimit } from './useAttemptLimit';
import { type NonceReply, readNonceReply } from './useBiometricAuthentication';
import { useBiometrics } from './useBiometrics';
import { useBiometricsSignature } from './useBiometricsSignature';
import { useDescribeSignatureError } from './useDescribeSignatureError';
import { useDeviceUUID } from './useDeviceUUID';

/**
 * Unlike the sign-in requests, these keep authentication on and send no user id, because a session
 * already exists. The verification's reply isn't read as JSON; only its success matters.
 */
const API = {
  initialize: (device_id: string): Action => ({
    url: 'sudo/biometrics/initialization/',
    options: { method: 'POST', payload: { device_id } },
  }),
  verify: (nonce: string, device_id: string, bioSignature: string): Action => ({
    url: 'sudo/biometrics/verification/',
    options: {
      method: 'POST',
      payload: { nonce, device_id },
      customHeaders: { 'bio-signature': bioSignature },
      isJsonResponse: false,
    },
  }),
};

/**
 * Returns a stable function that re-authenticates the member with biometrics. It resolves to false if a one-time code
 * is needed instead, and rejects after a failed scan that can be retried.
 */
export function useBiometricSudoMode() {
  const store = useStore<RootState>();
  const { t } = useL10n();
  const { throwToast } = useToasts();
  const signatureFailure = useErrorToast();
  const isEnabled = useHasBiometricsSudoModeFeature();
  const deviceId = useDeviceUUID();
  const { sensor, isFaceId, checkForBiometricKeys, removeBiometricsForUser } = useBiometrics();
  const createSignature = useBiometricsSignature();
  const describeProblem = useDescribeSignatureError();
  // The list isn't loaded when the hook mounts. Each confirmation fetches it, so the check uses
  // current data.
  const { getBiometricsDevices, loading: isFetchingDevices } = useBiometricsDevices({ autoPopulate: false });
  const { send: sendInitialization, loading: isInitializing } = useRequestWithoutErrorHandling();
  const { send: sendVerification } = useRequestWithoutErrorHandling();
  usePageLoader(isFetchingDevices || isInitializing);

  // Replaces the fifth attempt after four failures. resetCount comes from this same statement,
  // which works because the callback runs only after the assignment. The count is cleared so that
  // a later enrollment starts with four attempts again, and the returned false leads the caller to
  // the one-time code.
  const { invokeLimit, resetCount } = useAttemptLimit(async () => {
    const id = 'card-controls-toast-error-too-many-failed-attempts';
    throwToast({
      kind: 'error',
      message: t(id, 'You’ve reached the maximum allowed attempts.'),
    });
    resetCount();
    await removeBiometricsForUser();
    return false;
  });

  const elevateUserWithBiometrics = async (promptMessage: string): Promise<boolean> => {
    const error = t('toast-sudo-error-connection-error', 'A connection error has occurred. Please try again later.');
    const messaging = { toast: { error } };
    const { nonce } = await sendAndGetData<NonceReply>(sendInitialization, {
      action: API.initialize(deviceId),
      messaging,
      onData: readNonceReply,
    });
    // Remembered before the scan, to be compared with the store's value after it.
    const session = selectSessionId(store.getState());
    const bioSignature = await createSignature(promptMessage, nonce);
    if (selectSessionId(store.getState()) !== session) {
      // The scan was for the previous member. This error isn't displayed to the next member.
      throw new Error('The session has ended.');
    }
    if (!bioSignature) {
      signatureFailure.tell(describeProblem(isFaceId));
      // A scan can fail because the keys are gone. Retrying is then pointless, so the result is
      // false. If the keys still exist, the error below leaves room for another attempt.
      if (!(await checkForBiometricKeys())) {
        return false;
      }
      throw new Error('The biometric prompt returned no signature.');
    }
    signatureFailure.takeBack();
    await sendAndGetData(sendVerification, { action: API.verify(nonce, deviceId, bioSignature), messaging });
    // Only consecutive failures count. After three failures and a success, for example, four new
    // attempts are available.
    resetCount();
    return true;
  };

  const confirmWithBiometrics = async ({ promptMessage }: EstablishSudoOptions): Promise<boolean | undefined> => {
    if (!isEnabled) {
      return false;
    }
    const devices = await getBiometricsDevices();
    // Each of these conditions rules biometrics out before a prompt opens or an attempt is
    // counted: no device registered with the bank, no keys on this device, or no usable sensor.
    if (devices.length === 0 || !(await checkForBiometricKeys()) || !sensor.available) {
      return false;
    }
    const face = t('sudo-biometrics-default-face-prompt', 'Scan your face to authenticate');
    const fingerprint = t('sudo-biometrics-default-fingerprint-prompt', 'Scan your fingerprint to authenticate');
    // A caller's promptMessage replaces both default texts, and the sensor type then picks one of
    // the two.
    const messages = promptMessage ?? { face, fingerprint };
    // Resolves to the attempt's own result, or to the false of the limit's handler if that runs
    // instead.
    return invokeLimit(elevateUserWithBiometrics)(isFaceId ? messages.face : messages.fingerprint);
  };
  // The function above is created anew in each render. Calling it through a reference keeps the
  // returned function's identity stable while it still sees the latest sensor state and feature
  // flag.
  const latest = useReferenceTo(confirmWithBiometrics);
  return useCallback((options: EstablishSudoOptions) => latest.current(options), [latest]);
}
