/*
 * Builds the texts for switching biometric unlocking on and off, worded for the sensor that the
 * caller names. The display type is turned into two strings: a readable name for the English
 * texts, and a suffix for the message ids, so that a translation can be worded separately for each
 * sensor. The texts under `common` use neither string and stay the same for all display types.
 */
import { useL10n } from '@/l10n';
import { kebabify } from '@/ui/text/kebabify';
import type { BiometryDisplayType } from './RNBiometrics';

export function useBiometricsLabels(displayType: BiometryDisplayType) {
  const { t } = useL10n();
  // An empty display type gives "Enable biometrics" as the English text, while 'Face ID' gives
  // "Enable Face ID".
  const name = displayType || 'biometrics';
  // The fallback is applied after the conversion, so an empty result ends in an id such as
  // `feed-biometrics-label-enable-none`. Renaming a display type changes these ids, and the
  // translations have to follow.
  const sensor = kebabify(displayType) || 'none';
  return {
    enableLabel: t(`feed-biometrics-label-enable-${sensor}`, `Enable ${name}`),
    enableHint: t(`feed-biometrics-hint-${sensor}`, `Enable or disable unlocking with ${name}`),
    toastSuccess: t(`feed-biometrics-toast-success-${sensor}`, `Successfully enabled ${name}`),
    toastError: t(`feed-biometrics-toast-error-${sensor}`, `There was an error enabling ${name}`),
    sensorStatus: t(`feed-biometrics-label-status-sensor-${sensor}`, `Unlock with ${name}`),
    sensorStatusOnLabel: t(`feed-biometrics-label-verbose-status-on-sensor-${sensor}`, `Unlock with ${name} is on`),
    sensorStatusOffLabel: t(`feed-biometrics-label-verbose-status-off-sensor-${sensor}`, `Unlock with ${name} is off`),
    sensorSubtitle: t(
      `feed-biometrics-label-subtitle-sensor-${sensor}`,
      `Note: Enabling unlocking via ${name} will grant access to all registered users on this device to use your banking app.`,
    ),
    common: {
      dismissLabel: t('feed-biometrics-label-dismiss', 'Dismiss'),
      dismissHint: t('feed-biometrics-hint-dismiss', 'Dismiss this notice'),
      skipPassword: t('feed-biometrics-label-skip-password', 'Skip typing your password.'),
      statusLabel: t('feed-biometrics-label-verbose-status-default', 'No biometric scanner available on this device'),
      biometricsPrompt: t('feed-biometrics-description-popup', 'Scan to login to mobile banking'),
      enrollmentStatus: t('feed-biometrics-label-status-enrollment-default', 'Enable on your device'),
      enrollmentStatusiOS: t('feed-biometrics-label-status-enrollment-ios', 'Enable Face ID/Touch ID on your device'),
      enrollmentStatusAndroid: t('feed-biometrics-label-status-enrollment-android', 'Enable biometrics on your device'),
      enrollmentSubtitleiOS: t(
        'feed-biometrics-label-subtitle-enrollment-ios',
        "Go to iOS Settings and select 'Face/Touch ID & Passcode' to enable on your device first.",
      ),
    },
  };
}
