import { useSelector } from 'react-redux';
import { actions as localSettingsActions, selectBiometricsPromptAvailable } from '@/store/slices/localSettings';
import { useStoreDispatch } from '@/store/useStoreDispatch';
import { useDrawer } from '@/ui/drawers';
import { useBiometrics } from '../useBiometrics';
import { useBiometricsLabels } from '../useBiometricsLabels';
import { BiometricsDrawer } from './BiometricsDrawer';

/** What invites a member to sign in by face or finger, as long as `isInUse` says that they don't. */
function useEnrollmentPrompt(isInUse: (biometrics: ReturnType<typeof useBiometrics>) => boolean) {
  const dispatch = useStoreDispatch();
  const biometrics = useBiometrics();
  const type = biometrics.displayBiometryType;
  const { enableLabel } = useBiometricsLabels(type);
  const drawer = useDrawer([{ routeName: 'BiometricsDrawer', component: BiometricsDrawer }], { title: enableLabel });
  const isAvailable = useSelector(selectBiometricsPromptAvailable);
  return {
    type,
    icon: biometrics.isFaceId ? 'face-id' : 'fingerprint',
    title: enableLabel,
    drawer,
    dismissPrompt() {
      dispatch(localSettingsActions.dismissBiometricsPrompt());
    },
    visible: biometrics.sensor.available && type !== '' && isAvailable && !isInUse(biometrics),
  };
}

/** Where the phone alone checks who it is. */
export function useBiometricsContainer() {
  return useEnrollmentPrompt(({ enabledForUser }) => enabledForUser);
}

/** Where the bank checks it, by the key pair of the device. */
export function useEnhancedBiometricsContainer() {
  return useEnrollmentPrompt(({ hasBiometricKeys }) => hasBiometricKeys);
}
