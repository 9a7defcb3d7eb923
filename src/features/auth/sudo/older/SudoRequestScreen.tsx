/*
 * Lets the member choose one device and ask for a code to be sent to it. The chosen id lives here
 * as state: the button is disabled while it is empty, and `requestOTP` receives it on a press. A
 * failed request leaves the choice in place and shows the error above the button. Without devices,
 * instructions replace the choices, so nothing can be chosen and the button stays disabled.
 */
import { useState } from 'react';
import { useL10n } from '@/l10n';
import { Button } from '@/ui/buttons/Button';
import { RadioButtons } from '@/ui/inputs/choices/RadioButtons';
import { FormError } from '@/ui/inputs/FormError';
import { TextComponent } from '@/ui/text/TextComponent';
import type { TwoFactorDevice } from '../../twoFactor/challenge';
import { Card } from './Card';
import { useRequestOTP } from './useRequestOTP';

interface SudoRequestScreenProps {
  devices: readonly TwoFactorDevice[];
  onSent(deviceId: string, message: string): void;
}

/** Selection of the device that receives the code. */
export function SudoRequestScreen({ devices, onSent }: SudoRequestScreenProps) {
  const { t } = useL10n();
  const [chosenId, setChosenId] = useState('');
  // `requestOTP` keeps the callback of the render in which the button was pressed. `onSent`
  // therefore gets the device that the request named, even if the member selects another one
  // before the response arrives.
  const { requestOTP, error } = useRequestOTP((message) => onSent(chosenId, message));
  const reason = t('sudo-description-reason', 'For your security, we need to verify your identity.');
  const question = t('login-subheader-2fa-devices', 'How would you like to receive your verification code?');
  return (
    <Card
      title={t('sudo-title-get-code', 'Get verification code')}
      prompt={devices.length > 0 ? `${reason} ${question}` : reason}
    >
      {devices.length > 0 ? (
        <RadioButtons
          options={devices.map(({ id, name }) => ({ id, label: name }))}
          selected={chosenId}
          onChange={setChosenId}
        />
      ) : (
        <>
          <TextComponent p1>
            {t('sudo-label-no-devices', 'You have not registered a two-factor authentication device yet.')}
          </TextComponent>
          <TextComponent p1>
            {t('sudo-description-no-devices', 'Please go to your online banking settings to add one.')}
          </TextComponent>
        </>
      )}
      <FormError error={error} expanded />
      <Button
        label={t('login-button-2fa-send-code', 'Send code')}
        disabled={!chosenId}
        onPress={() => requestOTP(chosenId)}
      />
    </Card>
  );
}
