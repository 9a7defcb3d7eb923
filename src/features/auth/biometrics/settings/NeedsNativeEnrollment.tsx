import { biometricSensor } from '@/platform/biometricSensor';
import { device } from '@/platform/device';
import { ItemCell } from '@/ui/lists/ItemCell';
import { useBiometricsLabels } from '../useBiometricsLabels';
import { type BiometricRowProps, titleStyles } from './biometricRow';

/** Shown if no face or fingerprint is enrolled on the device. Opens the system settings. */
export function NeedsNativeEnrollment({ biometrics, standalone }: BiometricRowProps) {
  const { common, enableHint } = useBiometricsLabels(biometrics.displayBiometryType);
  const isIphone = device.systemName === 'ios';
  const isAndroid = device.systemName === 'android';
  const otherTitle = isAndroid ? common.enrollmentStatusAndroid : common.enrollmentStatus;
  const title = isIphone ? common.enrollmentStatusiOS : otherTitle;
  const subtitle = isIphone ? common.enrollmentSubtitleiOS : undefined;
  return (
    <ItemCell
      onPress={biometricSensor.openSettings}
      subtitle={subtitle}
      showDisclosureIndicator={isAndroid}
      noBorder
      titleStyle={biometrics.enabledForUser && !subtitle ? titleStyles.muted : titleStyles.strong}
      accessibilityLabel={title}
      accessibilityHint={enableHint}
    >
      {/* In a drawer, the title is omitted, unless the row would be empty without it. */}
      {(!standalone || !subtitle) && title}
    </ItemCell>
  );
}
