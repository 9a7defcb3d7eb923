import { useCallback, useEffect, useState } from 'react';
import { useSelector, useStore } from 'react-redux';
import { useNavigationFocus } from '@/hooks/useNavigationFocus';
import { useResumeHandler } from '@/hooks/useResumeHandler';
import { useThunkCallback } from '@/hooks/useThunkCallback';
import type { SensorState } from '@/platform/biometricSensor.types';
import type { RootState } from '@/store/reducers';
import { actions as biometricsActions, selectUserIsEnrolled } from '@/store/slices/biometrics';
import {
  selectBiometricsEnabled,
  selectSkippedBiometrics,
  selectUser,
  actions as sessionActions,
} from '@/store/slices/session';
import { updateBiometrics } from '@/store/thunks/session';
import { useStoreDispatch } from '@/store/useStoreDispatch';
import { useHasEnhancedBiometrics } from './biometricFeatures';
import { getDisplayType, isNotEnrolled, RNBiometrics } from './RNBiometrics';

function selectIsEnrolled(state: RootState): boolean {
  return selectUserIsEnrolled(state, selectUser(state)?.id);
}

const NOT_KNOWN_YET: SensorState = { available: false };

/**
 * Returns the state of the biometric sensor. `hasBiometricKeys` is true if the member signs in with a key pair, and
 * `enabledForUser` if they use the older sign-in with a stored refresh token.
 */
export function useBiometrics() {
  const store = useStore<RootState>();
  const dispatch = useStoreDispatch();
  const isEnhanced = useHasEnhancedBiometrics();
  const isEnrolled = useSelector(selectIsEnrolled);
  const [sensor, setSensor] = useState(NOT_KNOWN_YET);
  const [hasKeys, setHasKeys] = useState(false);

  const checkForBiometricKeys = useCallback(
    () => RNBiometrics.checkKeysForUser(selectIsEnrolled(store.getState())),
    [store],
  );
  const refreshBiometricKeyStatus = useCallback(
    async () => setHasKeys(await checkForBiometricKeys()),
    [checkForBiometricKeys],
  );
  const checkStatus = useCallback(async () => {
    const found = await RNBiometrics.checkForSensor();
    // `hasKeys` and `sensor` change in the same render. Otherwise, enrolled members would briefly see the card that
    // suggests enabling biometrics.
    const foundKeys = await checkForBiometricKeys();
    setHasKeys(foundKeys);
    setSensor(found);
  }, [checkForBiometricKeys]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: `checkStatus` reads `isEnrolled` from the store
  useEffect(() => {
    if (isEnhanced) {
      RNBiometrics.elevateUserForEnhancedBiometrics();
    }
    checkStatus();
  }, [isEnhanced, isEnrolled, checkStatus]);
  useResumeHandler({ didForeground: checkStatus });
  useNavigationFocus({ onFocus: refreshBiometricKeyStatus });

  const removeBiometricsForUser = useCallback(async () => {
    const user = selectUser(store.getState());
    if (user) {
      dispatch(biometricsActions.removeUser({ userId: user.id }));
    }
    refreshBiometricKeyStatus();
  }, [store, dispatch, refreshBiometricKeyStatus]);

  const displayBiometryType = getDisplayType(sensor);
  return {
    prompt: RNBiometrics.promptBioScan,
    sensor,
    displayBiometryType,
    isFaceId: displayBiometryType === 'Face ID',
    needsEnrollment: isNotEnrolled(sensor),
    // `isEnrolled` is false as soon as the enrolment ends, `hasKeys` only after the next check.
    hasBiometricKeys: hasKeys && isEnrolled,
    enabledForUser: useSelector(selectBiometricsEnabled),
    skippedBiometrics: useSelector(selectSkippedBiometrics),
    toggleForUser: useThunkCallback(updateBiometrics),
    toggleSkippedBiometrics: useCallback(
      (shouldSkip: boolean) => {
        dispatch(sessionActions.skipBiometric(shouldSkip));
      },
      [dispatch],
    ),
    checkForBiometricKeys,
    refreshBiometricKeyStatus,
    removeBiometricsForUser,
  };
}
