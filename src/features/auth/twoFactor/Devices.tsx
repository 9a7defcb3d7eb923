/*
 * Shows the devices as one step of the two-factor authentication and passes the chosen id to its
 * parent. The button can be pressed without a choice: it then sets `isMissing`, which shows an
 * error at the choices until the member selects a device. The component stays mounted while
 * `visible` is false, which is why its state outlasts the step.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useL10n } from '@/l10n';
import { Button } from '@/ui/buttons/Button';
import { RadioButtons } from '@/ui/inputs/choices/RadioButtons';
import { ChallengeStep } from './ChallengeStep';
import type { TwoFactorDevice } from './challenge';
import type { UiState } from './useTwoFactorAuthContainer';

interface DevicesProps {
  uiState: UiState;
  devices: readonly TwoFactorDevice[];
  /**
   * Receives the id of the selected device. It isn't called while none is selected.
   */
  onSubmit(deviceId: string): void;
}

/** Selection of the device that receives the code. The selection is kept if the member returns to this step. */
export function Devices({ uiState, devices, onSubmit }: DevicesProps) {
  const { t } = useL10n();
  const [chosenId, setChosenId] = useState<string>();
  const [isMissing, setIsMissing] = useState(false);
  const question = t('login-subheader-2fa-devices', 'How would you like to receive your verification code?');
  // Replaces the question if the list is empty, because there is nothing to choose from then.
  const wayOut = [
    t('sudo-label-no-devices', 'You have not registered a two-factor authentication device yet.'),
    t('sudo-description-no-devices', 'Please go to your online banking settings to add one.'),
  ].join(' ');
  return (
    <ChallengeStep
      visible={uiState === 'devices'}
      title={t('login-title-2fa-devices', "Let's verify your account")}
      explanation={devices.length > 0 ? question : wayOut}
    >
      <RadioButtons
        options={devices.map(({ id, name }) => ({ id, label: name }))}
        selected={chosenId}
        onChange={(id) => {
          setChosenId(id);
          setIsMissing(false);
        }}
        error={isMissing ? t('login-error-2fa-devices', 'Please select a device') : undefined}
        testID="two-factor-auth-devices"
      />
      <Button
        label={t('login-button-2fa-send-code', 'Send code')}
        onPress={() => (chosenId ? onSubmit(chosenId) : setIsMissing(true))}
        style={styles.send}
        testID="Send code"
      />
    </ChallengeStep>
  );
}

const styles = StyleSheet.create({ send: { marginTop: 24 } });
