/*
 * Holds the state of the insurance wizard and runs its two requests, for a quote and for the
 * policy. Typed values and the current view are local state, while the quote and the policy are
 * read from the store, where the thunks put them. requestQuote has to succeed before activate does
 * anything. activate shows the confirmation at once and leaves the rest to buy, which links the
 * card, creates the policy and either finishes, offers a retry or returns to the card form with an
 * error. Two refs carry the card token and the purchase guard across renders.
 */
import { useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import { useSelector, useStore } from 'react-redux';
import { logFirebaseEvent } from '@/analytics';
import { useIsUnmounted } from '@/hooks/navigation/useIsUnmounted';
import { useThunkCallback } from '@/hooks/useThunkCallback';
import { useToasts } from '@/hooks/useToasts';
import { useL10n } from '@/l10n';
import { getErrorResponse, getServerErrorText, modules, type UserRecord } from '@/library';
import { buildConfiguration } from '@/platform/buildConfiguration';
import { captureException } from '@/platform/captureException';
import type { InsuranceQuote } from '@/store/older/records';
import type { RootState } from '@/store/reducers';
import { selectUser } from '@/store/slices/session';
import { PaymentError } from '@/store/thunks/pay';
import { SessionEndedError } from '@/store/thunks/sendSigned';
import {
  createInsurancePolicyIfNeeded,
  createInsuranceQuoteIfNeeded,
  type InsuranceAnswers,
  POLICY_TEXTS,
} from '@/store/thunks/writes';
import { type CardTexts, NO_CARD, validateCard } from '../cardPayment/cardForm';
import { Stripe } from '../cardPayment/Stripe';
import { useLinkCard } from '../cardPayment/useLinkCard';
import { isRejectedByPartner } from '../wizards/isRejectedByPartner';
import { getPolicyTexts } from './InsuranceConfirm';
import type { VerifyFormValue } from './InsuranceVerifyForm';

/** Steps of the wizard, also used as names in analytics events. */
type InsuranceView = 'INSTRUCTIONS' | 'QUESTIONS' | 'VERIFY_FORM' | 'QUOTE' | 'CREDIT_CARD_FORM' | 'CONFIRM';

interface InsuranceState {
  view: InsuranceView;
  /**
   * Undefined until the questions are answered; requestQuote does nothing before that.
   */
  answers?: InsuranceAnswers;
  applicant: VerifyFormValue;
  quoteError?: string;
  card: typeof NO_CARD;
  cardError?: string;
  /**
   * `unknown` means that the insurer may or may not have sold the policy, so the member is offered
   * a retry instead of the card form.
   */
  activation: 'running' | 'unknown' | 'done';
}

/**
 * Prefills the form from the first address of the user; other addresses are ignored. Missing data
 * becomes an empty field, which the form then asks for, and the date of birth is left out.
 */
function createState(user: UserRecord | null): InsuranceState {
  const { email = '', first_name: firstName = '', last_name: lastName = '', addresses } = user ?? {};
  const [address = {}] = addresses ?? [];
  return {
    view: 'INSTRUCTIONS',
    applicant: {
      user: { email, firstName, lastName },
      address: {
        streetAddress: address.street_address ?? '',
        streetAddress2: address.street_address_2 ?? '',
        city: address.city ?? '',
        regionCode: address.region_code ?? '',
        postalCode: address.postal_code ?? '',
      },
    },
    card: NO_CARD,
    activation: 'running',
  };
}

const UNPROCESSABLE = 422;

/** Reports an error, unless the insurer rejected the request or the session has ended. */
function report(request: string, error: unknown): void {
  // An error without a response has no status to compare, so a lost connection is reported.
  if (getErrorResponse(error)?.status !== UNPROCESSABLE && !(error instanceof SessionEndedError)) {
    captureException(error, { extra: { logger: 'insurance', request } });
  }
}

const stripe = new Stripe(buildConfiguration.LEMONADE_STRIPE_KEY ?? '');

/** Manages the state of the insurance wizard, which is lost when the screen unmounts. */
export function useInsurance() {
  const { t, l10n } = useL10n();
  const user = useSelector(selectUser);
  const quote = useSelector((state: RootState) => state.insuranceQuote.data);
  const isQuoting = useSelector((state: RootState) => state.insuranceQuote.isCreating);
  const policy = useSelector((state: RootState) => state.insurancePolicy.data);
  // The initializer runs on the first render only, so a later update of the user doesn't overwrite
  // what the member has typed.
  const [state, setState] = useState(() => createState(user));
  const createQuote = useThunkCallback(createInsuranceQuoteIfNeeded);
  const createPolicy = useThunkCallback(createInsurancePolicyIfNeeded);
  const linkCard = useLinkCard(stripe);
  const { getState } = useStore<RootState>();
  const { throwToast } = useToasts();
  const hasLeft = useIsUnmounted();
  // A retry with the same payload can't buy a second policy, so the card token is kept until the insurer responds.
  const cardToken = useRef<string>(undefined);
  // A ref changes immediately. State would let a second tap through before the next render.
  const isBuying = useRef(false);

  // Merges into the latest state rather than the one of this render, so a patch that follows an
  // `await` keeps edits made in the meantime.
  const change = (patch: Partial<InsuranceState>) => setState((known) => ({ ...known, ...patch }));
  const transitionTo = (view: InsuranceView, patch: Partial<InsuranceState> = {}) => {
    change({ ...patch, view });
    logFirebaseEvent('tap_lemonade', view);
  };

  /** Shows the outcome as a toast if the member has already left the screen. */
  const tellIfGone = (kind: 'error' | 'info', message: string, error?: unknown) => {
    // `hasLeft` is called when the outcome is known, not when the purchase starts. A member whose
    // session has ended gets no toast.
    if (hasLeft() && !(error instanceof SessionEndedError)) {
      throwToast({ kind, message });
    }
  };

  const buy = async ({ id, effective_date }: InsuranceQuote) => {
    try {
      // A retry after an unknown outcome finds the token here and skips linking, so createPolicy
      // gets the same token and quote ID as before. If linking throws, nothing is assigned and the
      // next attempt links again.
      cardToken.current ??= await linkCard(state.card.values);
    } catch (error) {
      report('createStripeToken', error);
      const cardError = t('credit-card-error-link', 'Your card could not be linked. Please try again.');
      transitionTo('CREDIT_CARD_FORM', { cardError });
      tellIfGone('error', cardError, error);
      return;
    }
    try {
      await createPolicy(cardToken.current, id);
      change({ activation: 'done', card: NO_CARD });
      // Reads the store directly, because `policy` in this closure is still the value from the
      // render in which the purchase began.
      const [news = ''] = getPolicyTexts(getState().insurancePolicy.data ?? {}, effective_date.current_value, t);
      tellIfGone('info', news);
    } catch (error) {
      // The purchase couldn't be stored on the device and wasn't sent, so starting over can't buy
      // twice.
      if (error instanceof PaymentError && error.failure.isUnwritten && error.failure.outcome === 'unsent') {
        // The member may enter another card, which needs a new token.
        cardToken.current = undefined;
        const cardError = modules.transfers.getStorageFullText(l10n);
        transitionTo('CREDIT_CARD_FORM', { cardError });
        tellIfGone('error', cardError);
        return;
      }
      report('createInsurancePolicy', error);
      const isRefused = error instanceof PaymentError && error.failure.outcome !== 'unknown';
      // Anything short of a clear refusal counts as unknown and returns early, before the token is
      // cleared below. Clearing it here would make the retry a different request, which could buy
      // a second policy.
      if (!isRefused && !(await isRejectedByPartner(error))) {
        change({ activation: 'unknown' });
        tellIfGone('info', t('insurance-toast-unknown', POLICY_TEXTS.unknown), error);
        return;
      }
      // After a refusal nothing was bought, so the next attempt may use a new token, possibly for
      // another card.
      cardToken.current = undefined;
      const cardError = await getServerErrorText(
        error,
        t('insurance-error-policy', 'Your policy could not be activated. Please try again.'),
      );
      transitionTo('CREDIT_CARD_FORM', { cardError });
      tellIfGone('error', cardError);
    }
  };

  return {
    ...state,
    quote,
    isQuoting,
    policy,
    change,
    transitionTo,
    // Validates the whole card after each edit: a patch with one text is merged over the known
    // values first, so the other fields keep theirs.
    changeCard: (typed: Partial<CardTexts>) =>
      setState((known) => ({ ...known, card: validateCard({ ...known.card.values, ...typed }) })),
    changeApplicant: (patch: Partial<VerifyFormValue>) =>
      setState((known) => ({ ...known, applicant: { ...known.applicant, ...patch } })),

    async requestQuote(): Promise<void> {
      const { answers, applicant } = state;
      const { dateOfBirth } = applicant.user;
      // Also narrows `dateOfBirth` to a Date, which createQuote needs and the form value doesn't
      // guarantee.
      if (!answers || !dateOfBirth) {
        return;
      }
      Keyboard.dismiss();
      // Removes the notice of an earlier failure before the new attempt.
      change({ quoteError: undefined });
      try {
        await createQuote({ ...applicant, user: { ...applicant.user, dateOfBirth } }, answers);
        transitionTo('QUOTE');
      } catch (error) {
        report('createInsuranceQuote', error);
        const quoteError = await getServerErrorText(
          error,
          t(
            'insurance-error-quote',
            'There was an error processing your request. Please try again or contact support.',
          ),
        );
        change({ quoteError });
      }
    },

    activate(): void {
      Keyboard.dismiss();
      if (quote && !isBuying.current) {
        // Set before anything asynchronous starts, so a second tap in the same moment already sees
        // it. It is released however `buy` ends; otherwise no retry would get through.
        isBuying.current = true;
        transitionTo('CONFIRM', { activation: 'running', cardError: undefined });
        logFirebaseEvent('tap_lemonade', 'SUBMIT');
        buy(quote).finally(() => {
          isBuying.current = false;
        });
      }
    },
  };
}
