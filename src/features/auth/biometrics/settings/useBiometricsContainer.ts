import { useSelector } from 'react-redux';
import { actions as localSettingsActions, selectBiometricsPromptAvailable } from '@/store/slices/localSettings';
import { useStoreDispatch } from '@/store/useStoreDispatch';
import { useDrawer } from '@/ui/drawers';
import { useBiometrics } from '../useBiometrics';
import { useBiometricsLabels } from '../useBiometricsLabels';
import { BiometricsDrawer } from './BiometricsDrawer';

/** Returns the card that suggests enabling biometrics, and its drawer. The card is hidden if `isInUse` returns true. */
function useBiometricEnrollmentPrompt(isInUse: (biometrics: ReturnType<typeof useBiometrics>) => boolean) {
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

/** Returns the card and drawer for biometric sign-in that only the device verifies. */
export function useBiometricsContainer() {
  return useBiometricEnrollmentPrompt(({ enabledForUser }) => enabledForUser);
}

/** Returns the card and drawer for biometric sign-in that the bank verifies, with the device's key pair. */
export function useEnhancedBiometricsContainer() {
  return useBiometricEnrollmentPrompt(({ hasBiometricKeys }) => hasBiometricKeys);
}
