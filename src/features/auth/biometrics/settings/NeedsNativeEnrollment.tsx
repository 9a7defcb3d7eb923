import { biometricSensor } from '@/platform/biometricSensor';
import { device } from '@/platform/device';
import { ItemCell } from '@/ui/lists/ItemCell';
import { useBiometricsLabels } from '../useBiometricsLabels';
import { type BiometricRowProps, titleStyles } from './biometricRow';

/** The phone has a sensor but knows neither a face nor a finger yet. The row leads to where that is changed. */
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
      {/* Alone, the row would otherwise be empty. */}
      {(!standalone || !subtitle) && title}
    </ItemCell>
  );
}
