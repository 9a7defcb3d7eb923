/*
 * Holds the logic behind the limit increase screen: it fetches the limits, fills the form from
 * them, and sends the raised amounts after confirmation. Feature flags are evaluated twice, once
 * alone to judge and log what the institution allows, and once with the card's limits to decide
 * what to offer. A successful update closes the screen, while a failed one leaves it open with the
 * entered values.
 */
import { useEffect, useState } from 'react';
import { Keyboard } from 'react-native';
import { logFirebaseEvent } from '@/analytics';
import { useGoBackIfFocused } from '@/hooks/navigation/useGoBackIfFocused';
import { useSudoContext } from '@/hooks/session/SudoContext';
import { useToasts } from '@/hooks/useToasts';
import { useL10n } from '@/l10n';
import { type Cents, entities, modules, useReferenceTo } from '@/library';
import type { CardRecord } from '@/store/slices/cardControls';
import { usePageLoader } from '@/ui/loaders';
import { useCardLimitIncreaseFeatures, useCardMaximumLimits } from './useCardLimitIncreaseFeatures';

const { useCardLimits, useGetCardLimits, useUpdateCardLimits } = entities.cardLimitIncrease;
const { useCardLimitIncreaseForm, useCardLimitIncreaseInitialValues } = modules.cardLimitIncrease;

type Features = ReturnType<typeof useCardLimitIncreaseFeatures>;

function getLogDescription({ canIncreaseAtmLimit, canIncreasePosLimit }: Features): string {
  if (canIncreaseAtmLimit === canIncreasePosLimit) {
    return 'ATM withdrawal and spending limit increase enabled';
  }
  return canIncreaseAtmLimit ? 'ATM withdrawal limit increase enabled' : 'Spending limit increase enabled';
}

function logError(description: string): void {
  logFirebaseEvent('encounter_limit_increase_error', description);
}

/**
 * Returns an amount only if it is a real increase. With a current limit of 50000 cents, 60000 is
 * returned, while 50000, a lower amount, zero or null give undefined.
 */
function getRaisedLimit(wanted: Cents | null, current: Cents | null | undefined): Cents | undefined {
  return wanted && current && wanted > current ? wanted : undefined;
}

/** Fetches the limits of a card on mount. Closes the screen if the card has no limit that can be raised. */
function useFetchCardLimits(cardId: string, enabled: Features, goBack: () => void) {
  const { t } = useL10n();
  const { throwToast } = useToasts();
  const { send, loading, status } = useGetCardLimits({
    cardId,
    onData: ({ atm_limit, pos_limit }) => {
      // A limit counts only if its feature is enabled and the card has a value other than zero or
      // null. One such limit is enough to keep the screen open.
      if (!(enabled.canIncreaseAtmLimit && atm_limit) && !(enabled.canIncreasePosLimit && pos_limit)) {
        logError('User has no preset card limits');
        const id = 'card-controls-toast-error-get-card-limits';
        throwToast({ kind: 'error', message: t(id, 'We could not open this feature. Please try again.') });
        goBack();
      }
    },
    onError: () => logError('Api request was unsuccessful'),
  });
  // Read through a reference, so a changed feature flag doesn't run the effect again, which would
  // repeat the request and the log event.
  const description = useReferenceTo(getLogDescription(enabled));
  useEffect(() => {
    send();
    logFirebaseEvent('viewed_limit_increase_screen', description.current);
  }, [send, description]);
  // The request starts in an effect, after the first render. Counting `idle` as loading keeps that
  // render from showing the error for missing limits.
  return { reload: () => send(), isLoading: loading || status === 'idle' };
}

/** Manages the form for raising a card's limits for one day. Submitting it requires re-authentication. */
export function useCardLimitIncrease(card: CardRecord) {
  const goBack = useGoBackIfFocused();
  const enabled = useCardLimitIncreaseFeatures();
  const logDescription = getLogDescription(enabled);
  const { reload, isLoading } = useFetchCardLimits(card.id, enabled, goBack);
  const limits = useCardLimits(card.id);
  const { limitsEnabled, ...offered } = useCardLimitIncreaseFeatures(limits);

  const form = useCardLimitIncreaseForm(card.id, useCardMaximumLimits());
  const initialValues = useCardLimitIncreaseInitialValues(card.id, limitsEnabled);
  const { resetForm } = form;
  // Runs whenever `initialValues` is a new object and discards what was typed. Whatever feeds it,
  // such as `limitsEnabled`, must therefore keep its identity while its content is the same.
  useEffect(() => {
    resetForm(initialValues ? { values: initialValues } : undefined);
  }, [resetForm, initialValues]);

  const { handleCallback, prompting } = useSudoContext();
  const { send, loading } = useUpdateCardLimits({
    card,
    onSuccess: () => {
      logFirebaseEvent('increase_limit', logDescription);
      goBack();
    },
    onError: () => logError('Cannot update user limits'),
  });
  usePageLoader(loading);

  // Wraps the update, so that the confirmation comes after validation and an invalid form never
  // prompts the member.
  const raise = handleCallback(send);
  const [invalidTries, setInvalidTries] = useState(0);
  const onSubmit = async () => {
    Keyboard.dismiss();
    logFirebaseEvent('request_increase_limit', logDescription);
    const result = await form.submitForm();
    if (result.success) {
      const { atmLimit, posLimit } = result.values;
      // Unraised limits are passed as undefined. If only the ATM amount was changed, the spending
      // limit isn't part of the request.
      raise({
        atmLimit: offered.canIncreaseAtmLimit ? getRaisedLimit(atmLimit, limits?.atm_limit) : undefined,
        posLimit: offered.canIncreasePosLimit ? getRaisedLimit(posLimit, limits?.pos_limit) : undefined,
      });
    } else {
      // A counter and not a flag, so that a second invalid submit also changes the value and can
      // scroll to the error again.
      setInvalidTries((tries) => tries + 1);
    }
  };
  return { form, limits, offered, isLoading, reload, onSubmit, invalidTries, isSending: prompting || loading };
}
