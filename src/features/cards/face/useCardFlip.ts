/*
 * Connects fetching, confirmation and animation for the two sides of a card. A toggle on the
 * hidden side goes through the confirmation if the institution asks for it, then fetches the data
 * if needed, and turns the card last.
 */
import { logFirebaseEvent } from '@/analytics';
import { useSudoContext } from '@/hooks/session/SudoContext';
import { useL10n } from '@/l10n';
import { entities, useInstitution } from '@/library';
import { useFlipAnimation } from '@/ui/motion/useFlipAnimation';

/** Flips a card to reveal its number and CVV, which are fetched once and stored only in this component. */
export function useCardFlip(cardId: string) {
  const { t } = useL10n();
  const { prompting, handleCallback } = useSudoContext();
  const mustConfirm = useInstitution()?.sudo_mode_required_for_sensitive_card_info;
  const {
    data: info,
    loading,
    send,
  } = entities.sensitiveCardInfo.useSensitiveCardInfo(
    cardId,
    t('card-controls-error-reveal', 'We could not show your card information. Please try again.'),
  );
  const { isTurned, turn, style } = useFlipAnimation();

  const reveal = async () => {
    try {
      // Hiding the card doesn't clear `info`, so a second reveal finds the number and turns the
      // card without another request.
      if (!info.pan) {
        await send();
      }
    } catch {
      logFirebaseEvent('encounter_view_card_error');
      // Leaves before `turn`, so a card whose data couldn't be fetched stays on its front.
      return;
    }
    turn(true);
    logFirebaseEvent('tap_view_card_info');
  };
  const revealOnceConfirmed = handleCallback(reveal, {
    promptMessage: {
      face: t('card-controls-prompt-message-face-id', 'Scan your face to reveal card information'),
      fingerprint: t('card-controls-prompt-message-fingerprint', 'Scan your fingerprint to reveal card information'),
    },
  });
  const hide = () => {
    turn(false);
    logFirebaseEvent('tap_hide_card_info');
  };
  // Only revealing may need confirmation. Hiding runs at once in either case.
  const show = mustConfirm ? revealOnceConfirmed : reveal;
  return { info, isTurned, style, isBusy: prompting || loading, toggle: () => (isTurned ? hide() : show()) };
}
