import { ItemCell } from '@/ui/lists/ItemCell';
import { useBiometricsLabels } from '../useBiometricsLabels';
import { type BiometricRowProps, titleStyles } from './biometricRow';

/** Shown if the sensor is unavailable, for example after too many failed attempts. */
export function NoBiometricsSensorAvailable({ biometrics, standalone }: BiometricRowProps) {
  const { common, sensorStatus, enableHint } = useBiometricsLabels(biometrics.displayBiometryType);
  return (
    <ItemCell
      noBorder
      titleStyle={titleStyles.muted}
      accessibilityLabel={common.statusLabel}
      accessibilityHint={enableHint}
    >
      {standalone ? common.statusLabel : sensorStatus}
    </ItemCell>
  );
}
