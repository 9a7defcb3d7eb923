/*
 * Turns device-only biometric sign-in on or off for the member. Turning it on mounts a biometric
 * prompt, and the setting changes only once that prompt reports success. The outcome is then told
 * by a toast, after a delay that lets the prompt close.
 */
import { useState } from 'react';
import { useSmartTimer } from '@/hooks/useSmartTimer';
import { useToasts } from '@/hooks/useToasts';
import { useErrorToast } from '@/library';
import { ItemCell } from '@/ui/lists/ItemCell';
import { BiometricsPrompt } from '../BiometricsPrompt';
import { useBiometricsLabels } from '../useBiometricsLabels';
import { BiometricSwitch } from './BiometricSwitch';
import { type BiometricRowProps, titleStyles } from './biometricRow';

/** Time until the system's biometric prompt has closed and no longer covers the toast. */
const PROMPT_CLOSING_MS = 400;

/** Setting for biometric sign-in that only the device verifies, without the bank. */
export function EnrollInBiometrics({ biometrics, standalone, callback }: BiometricRowProps) {
  const { enabledForUser, toggleForUser, displayBiometryType } = biometrics;
  const labels = useBiometricsLabels(displayBiometryType);
  const { throwToast } = useToasts();
  const failure = useErrorToast();
  const { addSmartTimeout } = useSmartTimer();
  const [isPrompting, setIsPrompting] = useState(false);

  // Runs the toast and the callback in the same timeout. In a drawer the callback closes it, so
  // that also waits until 400 ms have passed.
  const end = (tell: () => void) =>
    addSmartTimeout(() => {
      tell();
      callback();
    }, PROMPT_CLOSING_MS);
  const onEnabled = () => {
    toggleForUser(true);
    failure.takeBack();
    setIsPrompting(false);
    // Outside a drawer, success shows no toast and skips the callback; the switch in the row
    // already shows the new state.
    if (standalone) {
      end(() => throwToast({ kind: 'success', message: labels.toastSuccess }));
    }
  };
  // Unlike success, a cancelled prompt is reported in both layouts, and the setting stays off.
  const onCancelled = () => {
    setIsPrompting(false);
    end(() => failure.tell(labels.toastError));
  };
  // Turning off takes effect at once, without a scan or a call to callback.
  const toggle = () => (enabledForUser ? toggleForUser(false) : setIsPrompting(true));

  return (
    <>
      <ItemCell
        onPress={toggle}
        subtitle={enabledForUser ? undefined : labels.sensorSubtitle}
        value={<BiometricSwitch value={enabledForUser} />}
        noBorder
        titleStyle={enabledForUser ? titleStyles.regular : titleStyles.strong}
        accessibilityLabel={enabledForUser ? labels.sensorStatusOnLabel : labels.sensorStatusOffLabel}
        accessibilityHint={labels.enableHint}
      >
        {!standalone && labels.sensorStatus}
      </ItemCell>
      {isPrompting && (
        <BiometricsPrompt
          description={labels.common.biometricsPrompt}
          onBiometricsEnabled={onEnabled}
          onBiometricsCancelled={onCancelled}
        />
      )}
    </>
  );
}
