/*
 * Fetches the member's registered biometric devices, and registers this phone's public key at the
 * bank. `useBiometricsDevices` keeps the fetched list in state and lets simultaneous callers share
 * one request. `useEnrollBiometricDevices` first obtains the key through a biometric scan and then
 * sends it, either for a device that the bank already knows or for a new one. Both hooks do
 * nothing useful without the enhanced biometrics features: the first rejects, the second returns
 * at once.
 */
import { useCallback, useEffect, useRef, useState } from 'react';
import { useStore } from 'react-redux';
import {
  type Action,
  createRecordReader,
  type SendOptions,
  useErrorToast,
  useObjectMemo,
  useReferenceTo,
  useRequestWithFeedback,
  useRequestWithoutErrorHandling,
} from '@/library';
import { captureException } from '@/platform/captureException';
import type { RootState } from '@/store/reducers';
import { selectSessionId } from '@/store/slices/session';
import { sendAndGetData } from '../sendAndGetData';
import { useHasEnhancedBiometrics } from './biometricFeatures';
import { RNBiometrics } from './RNBiometrics';
import { useBiometrics } from './useBiometrics';
import { useBiometricsLabels } from './useBiometricsLabels';
import { useDeviceUUID } from './useDeviceUUID';

/** A device whose biometric signatures the bank accepts. */
export interface BiometricDevice {
  id: string;
  /** Id from `useDeviceUUID`, whereas `id` is assigned by the bank. */
  device_id: string;
}

const readDevice = createRecordReader<BiometricDevice>({ id: 'id', device_id: 'id' });
const readDevices = createRecordReader<{ results: BiometricDevice[] }>({ results: [readDevice] });

/**
 * Only `addDevice` sends `device_id`. An update finds the device by the bank's id in the URL,
 * which is encoded so that a character such as "/" can't change the path.
 */
const API = {
  getDevices: (): Action => ({ url: 'biometrics/devices/' }),
  updateDevice: (id: BiometricDevice['id'], public_key: string): Action => ({
    url: `biometrics/devices/${encodeURIComponent(id)}/`,
    options: { method: 'PUT', payload: { public_key }, isJsonResponse: false },
  }),
  addDevice: (public_key: string, device_id: string): Action => ({
    url: 'biometrics/devices/',
    options: { method: 'POST', payload: { public_key, device_id }, isJsonResponse: false },
  }),
};

/** Returns the member's devices that are registered for biometrics. `autoPopulate` fetches them on mount. */
export function useBiometricsDevices({ autoPopulate = true } = {}) {
  const isEnhanced = useHasEnhancedBiometrics();
  // Read through a reference, so that `getBiometricsDevices` sees the current flag without
  // changing its identity, which would run the effect below again.
  const latest = useReferenceTo({ isEnhanced });
  const { send, loading } = useRequestWithoutErrorHandling();
  const [biometricsDevices, setBiometricsDevices] = useState<readonly BiometricDevice[]>([]);
  // The request in progress, or undefined if there is none.
  const running = useRef<Promise<readonly BiometricDevice[]>>(undefined);

  const getBiometricsDevices = useCallback((): Promise<readonly BiometricDevice[]> => {
    if (!latest.current.isEnhanced) {
      return Promise.reject(new Error('Permission denied'));
    }
    const fetchDevices = async () => {
      try {
        // `readDevices` is inside the `try`, so a response that it rejects ends in the same error
        // as a failed request.
        const { results } = readDevices(await sendAndGetData(send, { action: API.getDevices() }));
        setBiometricsDevices(results);
        return results;
      } catch (cause) {
        throw new Error('Could not fetch biometric devices', { cause });
      }
    };
    // A second call during the request gets the same promise. `finally` clears it after success
    // and failure alike, so the next call fetches again. Its callback runs asynchronously and thus
    // after this assignment, even if the fetch fails immediately.
    running.current ??= fetchDevices().finally(() => {
      running.current = undefined;
    });
    return running.current;
  }, [latest, send]);

  useEffect(() => {
    if (autoPopulate && isEnhanced) {
      // If this request fails, the device is later registered as a new one.
      getBiometricsDevices().catch(() => {});
    }
  }, [autoPopulate, isEnhanced, getBiometricsDevices]);
  return useObjectMemo({ loading, biometricsDevices, getBiometricsDevices });
}

type Callbacks = Pick<SendOptions, 'onSuccess' | 'onError' | 'onFinally'>;

/** Registers this device's public key at the bank. */
export function useEnrollBiometricDevices() {
  const store = useStore<RootState>();
  const isEnhanced = useHasEnhancedBiometrics();
  const deviceId = useDeviceUUID();
  const keyFailure = useErrorToast();
  const { toastSuccess, toastError } = useBiometricsLabels(useBiometrics().displayBiometryType);
  const { send, loading } = useRequestWithFeedback();
  // A ref rather than state, because a second tap can come before the next render and must already
  // see the change.
  const isScanning = useRef(false);

  /**
   * Replaces the key of a registered device, or registers a new device if `serverDeviceId` is null. Requires a
   * biometric signature.
   */
  const enrollUserForBiometrics =
    (serverDeviceId: BiometricDevice['id'] | null, promptMessage: string) =>
    async (callbacks: Callbacks = {}): Promise<void> => {
      // `callbacks` are only passed on to `send`. If this returns early, the scan is cancelled or
      // the key can't be created, none of them is called.
      if (!isEnhanced || isScanning.current) {
        return;
      }
      isScanning.current = true;
      const session = selectSessionId(store.getState());
      try {
        const publicKey = await RNBiometrics.getPublicKey(store, promptMessage);
        // If the session changed during the scan, the key would be registered for another member.
        if (publicKey && selectSessionId(store.getState()) === session) {
          const action =
            serverDeviceId === null ? API.addDevice(publicKey, deviceId) : API.updateDevice(serverDeviceId, publicKey);
          keyFailure.takeBack();
          const toast = { success: toastSuccess, error: toastError, staysOnScreen: true };
          send({ ...callbacks, action, messaging: { toast } });
        }
      } catch (fault) {
        captureException(fault);
        // Reports faults from before the request, such as a failure to create the key pair. Errors
        // of the request itself are covered by `messaging`.
        keyFailure.tell(toastError);
      } finally {
        // `send` isn't awaited, so this ends the block on further scans once the request has
        // started, not once it has finished.
        isScanning.current = false;
      }
    };
  return { loading, enrollUserForBiometrics };
}
