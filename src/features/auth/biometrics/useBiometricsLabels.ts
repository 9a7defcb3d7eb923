import { useL10n } from '@/l10n';
import { kebabify } from '@/ui/text/kebabify';
import type { BiometryDisplayType } from './RNBiometrics';

/** The texts about the sensor of this phone, by what members call it. */
export function useBiometricsLabels(displayType: BiometryDisplayType) {
  const { t } = useL10n();
  const name = displayType || 'biometrics';
  const getString = (prefix: string, fallback: string) =>
    t(`feed-biometrics-${prefix}-${kebabify(displayType) || 'none'}`, fallback);
  const getCommon = (id: string, fallback: string) => t(`feed-biometrics-${id}`, fallback);
  return {
    enableLabel: getString('label-enable', `Enable ${name}`),
    enableHint: getString('hint', `Enable or disable unlocking with ${name}`),
    toastSuccess: getString('toast-success', `Successfully enabled ${name}`),
    toastError: getString('toast-error', `There was an error enabling ${name}`),
    sensorStatus: getString('label-status-sensor', `Unlock with ${name}`),
    sensorStatusOnLabel: getString('label-verbose-status-on-sensor', `Unlock with ${name} is on`),
    sensorStatusOffLabel: getString('label-verbose-status-off-sensor', `Unlock with ${name} is off`),
    sensorSubtitle: getString(
      'label-subtitle-sensor',
      `Note: Enabling unlocking via ${name} will grant access to all registered users on this device to use your banking app.`,
    ),
    common: {
      dismissLabel: getCommon('label-dismiss', 'Dismiss'),
      dismissHint: getCommon('hint-dismiss', 'Dismiss this notice'),
      skipPassword: getCommon('label-skip-password', 'Skip typing your password.'),
      statusLabel: getCommon('label-verbose-status-default', 'No biometric scanner available on this device'),
      biometricsPrompt: getCommon('description-popup', 'Scan to login to mobile banking'),
      enrollmentStatus: getCommon('label-status-enrollment-default', 'Enable on your device'),
      enrollmentStatusiOS: getCommon('label-status-enrollment-ios', 'Enable Face ID/Touch ID on your device'),
      enrollmentStatusAndroid: getCommon('label-status-enrollment-android', 'Enable biometrics on your device'),
      enrollmentSubtitleiOS: getCommon(
        'label-subtitle-enrollment-ios',
        "Go to iOS Settings and select 'Face/Touch ID & Passcode' to enable on your device first.",
      ),
    },
  };
}
