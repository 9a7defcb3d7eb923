/*
 * Turns bank-verified biometric sign-in on or off, where the presence of a key pair on the device
 * counts as "on". Turning it on looks up this device in the bank's list, enrolls it, records the
 * member in the store and refreshes the list. Turning it off removes the member's biometrics and
 * doesn't run the callback.
 */
import { useStore } from 'react-redux';
import type { RootState } from '@/store/reducers';
import { actions as biometricsActions } from '@/store/slices/biometrics';
import { selectUser } from '@/store/slices/session';
import { useStoreDispatch } from '@/store/useStoreDispatch';
import { ItemCell } from '@/ui/lists/ItemCell';
import { usePageLoader } from '@/ui/loaders';
import { useBiometricsDevices, useEnrollBiometricDevices } from '../biometricDevices';
import { useBiometricsLabels } from '../useBiometricsLabels';
import { useDeviceUUID } from '../useDeviceUUID';
import { BiometricSwitch } from './BiometricSwitch';
import { type BiometricRowProps, titleStyles } from './biometricRow';

/** Setting for biometric sign-in that the bank verifies, with the device's key pair. */
export function EnrollInEnhancedBiometrics({ biometrics, standalone, callback }: BiometricRowProps) {
  const { hasBiometricKeys, removeBiometricsForUser, displayBiometryType } = biometrics;
  const store = useStore<RootState>();
  const dispatch = useStoreDispatch();
  const labels = useBiometricsLabels(displayBiometryType);
  const deviceId = useDeviceUUID();
  const { biometricsDevices, loading: isFetching, getBiometricsDevices } = useBiometricsDevices();
  const { enrollUserForBiometrics, loading } = useEnrollBiometricDevices();
  // The page loader covers the enrollment only. Fetching the device list just disables the
  // switch's picture.
  usePageLoader(loading);

  const turnOn = () => {
    // A device that is already in the list passes its id on to the enrollment; one that isn't, or
    // a list that is still empty, passes null.
    const known = biometricsDevices.find(({ device_id }) => device_id === deviceId);
    const enroll = enrollUserForBiometrics(known?.id ?? null, labels.common.biometricsPrompt);
    enroll({
      onSuccess() {
        const user = selectUser(store.getState());
        // Without a signed-in user nothing is recorded, but the refresh and the callback still
        // run.
        if (user) {
          dispatch(biometricsActions.addUser({ userId: user.id }));
        }
        // Fetches the new device's id, so that the next registration replaces its key.
        getBiometricsDevices().catch(() => {});
        // Doesn't wait for the refresh, so a slow or failed fetch can't hold up the closing of a
        // drawer.
        callback();
      },
      onError: () => callback(),
    });
  };
  const toggle = () => {
    hasBiometricKeys ? removeBiometricsForUser() : turnOn();
  };

  const status = hasBiometricKeys ? labels.sensorStatusOnLabel : labels.sensorStatusOffLabel;
  return (
    <ItemCell
      onPress={toggle}
      subtitle={labels.sensorSubtitle}
      value={<BiometricSwitch value={hasBiometricKeys} disabled={isFetching} />}
      noBorder
      titleStyle={titleStyles.strong}
      accessibilityLabel={labels.sensorStatus}
      accessibilityHint={`${status}, ${labels.sensorSubtitle}`}
    >
      {!standalone && labels.sensorStatus}
    </ItemCell>
  );
}
