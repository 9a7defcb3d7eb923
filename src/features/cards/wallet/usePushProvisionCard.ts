/*
 * Carries a card from the button press to the device's wallet. A press starts the wallet's own
 * flow, which then emits a request with device data. The effect forwards this to the bank's
 * endpoint for Apple or Google, and the bank's answer goes back to the wallet to finish. Two
 * references tie these steps to the right card, since they happen in separate callbacks.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { logFirebaseEvent } from '@/analytics';
import { useL10n } from '@/l10n';
import { type Action, useReferenceTo, useStoredRequest } from '@/library';
import { crashReporting } from '@/platform/crashReporting';
import { wallet } from '@/platform/wallet';
import type {
  AppleWalletAnswer,
  AppleWalletRequest,
  GoogleWalletAnswer,
  GoogleWalletRequest,
  WalletCard,
} from '@/platform/wallet.types';

/**
 * Translates the wallet's field names into those of the bank, such as `activeWalletId` into
 * `client_customer_id`.
 */
const API = {
  provisionIos: (cardId: string, { nonce, certificate, nonceSignature }: AppleWalletRequest): Action => ({
    url: `cards/${cardId}/ios_provisioning/`,
    options: { method: 'POST', payload: { nonce, device_cert: certificate, nonce_signature: nonceSignature } },
  }),
  provisionAndroid: (cardId: string, { activeWalletId, stableHardwareId }: GoogleWalletRequest): Action => ({
    url: `cards/${cardId}/android_provisioning/`,
    options: { method: 'POST', payload: { client_customer_id: activeWalletId, device_id: stableHardwareId } },
  }),
};

/** Adds a card to the device's wallet. While mounted, forwards the wallet's requests to the bank. */
export function usePushProvisionCard(cardId: string, card: WalletCard) {
  const { t } = useL10n();
  const { isFocused } = useNavigation();
  const error = t('push-provisioning-api-error-toast', 'Unable to add card to wallet. Please try again later.');
  const messaging = { toast: { error } };
  const { send: askForApple, loading: isAskingForApple } = useStoredRequest({
    action: API.provisionIos,
    messaging,
    onData: (answer: AppleWalletAnswer) => wallet.finalizeAddCardIOS(answer),
  });
  // Has no `onData` here, unlike the request for Apple, because finishing needs the description of
  // the card that is being added. It is passed with each call instead.
  const { send: askForGoogle, loading: isAskingForGoogle } = useStoredRequest<
    [string, GoogleWalletRequest],
    GoogleWalletAnswer
  >({
    action: API.provisionAndroid,
    messaging,
  });

  // Callers may build `card` anew in each render. Reading it through a reference keeps it out of
  // the effect's dependencies, so the wallet listeners aren't replaced each time.
  const shown = useReferenceTo({ cardId, card });
  // The card that is being added. It is stored here, because the wallet's requests don't contain its id.
  const chosen = useRef<typeof shown.current>(undefined);

  useEffect(() => {
    const questions = wallet.onInitializeCard((request) => {
      // The screen of another card may be mounted below this one.
      if (!isFocused()) {
        return;
      }
      // Falls back to the card on display if a request arrives before any press.
      const { cardId, card } = chosen.current ?? shown.current;
      // Only Apple's request has a `nonce`, which also narrows the type for both branches.
      if ('nonce' in request) {
        askForApple(cardId, request);
      } else {
        askForGoogle(cardId, request, {
          onData: (answer) => wallet.finalizeAddCardAndroid(answer, card.cardDescription),
        });
      }
    });
    const messages = wallet.onMessage(({ msg }) => {
      crashReporting.reportMessage('push_provisioning', { level: 'debug', extra: { msg } });
      logFirebaseEvent('push_provisioning', msg);
    });
    // Without this, a listener from an earlier run of the effect would forward the same request a
    // second time.
    return () => {
      questions.remove();
      messages.remove();
    };
  }, [askForApple, askForGoogle, isFocused, shown]);

  return {
    isLoading: isAskingForApple || isAskingForGoogle,
    onPressInitializeAddCard() {
      // Has to come before the wallet starts, so that its requests find this card even if the
      // component shows another one by then.
      chosen.current = shown.current;
      wallet.initializeAddCard(card);
    },
  };
}
