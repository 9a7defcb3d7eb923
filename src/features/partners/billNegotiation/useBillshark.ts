/*
 * Holds the state of a wizard that collects a bill, a card and personal details, and then submits
 * them. A single state object carries the current view and everything entered so far, and it is
 * changed by merging patches into it. `link` starts the token request, keeps its promise in a ref
 * and moves on at once. `submit` waits for that promise, so a card must be linked before anything
 * can be sent. A failed submission leaves its message in `formError`, and also shows a toast if
 * the screen is gone by then.
 */
import { useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import { logFirebaseEvent } from '@/analytics';
import { useIsUnmounted } from '@/hooks/navigation/useIsUnmounted';
import { useToasts } from '@/hooks/useToasts';
import { type Translate, useL10n } from '@/l10n';
import { modules, parseFormErrorResponse, useErrorToast } from '@/library';
import { buildConfiguration } from '@/platform/buildConfiguration';
import { captureException } from '@/platform/captureException';
import type { BillsharkProvider } from '@/store/older/records';
import { PaymentError } from '@/store/thunks/pay';
import { sendFetchError } from '@/store/thunks/sendFetchError';
import { SessionEndedError } from '@/store/thunks/sendSigned';
import { BILL_TEXTS, CARD_TEXTS } from '@/store/thunks/writes';
import { usePickFile } from '@/ui/photos/usePickFile';
import { type CardTexts, NO_CARD, validateCard } from '../cardPayment/cardForm';
import { Stripe } from '../cardPayment/Stripe';
import { useLinkCard } from '../cardPayment/useLinkCard';
import type { BillsharkFormValue } from './BillsharkForm';
import type { BillFile } from './FileUploadCapture';
import { useSubmitBill } from './useSubmitBill';

/** Steps of the wizard, also used as names in analytics events. */
type BillsharkView =
  | 'INSTRUCTIONS'
  | 'PROVIDER_SELECTION'
  | 'BILL_CAPTURE'
  | 'INFORMATION_FORM'
  | 'CREDIT_CARD_FORM'
  | 'PROCESS_AND_CONFIRM';

interface BillsharkState {
  view: BillsharkView;
  provider?: BillsharkProvider;
  files: BillFile[];
  card: typeof NO_CARD;
  /**
   * 'linked' is set as soon as the request starts, so it can still turn into 'failed' later: when
   * the token request fails, or when the card is refused during the submission.
   */
  cardLink: 'none' | 'linked' | 'failed';
  form: BillsharkFormValue;
  formError?: string;
}

const INITIAL: BillsharkState = { view: 'INSTRUCTIONS', files: [], card: NO_CARD, cardLink: 'none', form: {} };

/**
 * Error codes of the picker that lead to the message about permissions. Other codes get the
 * general message about the file.
 */
const NO_PERMISSION = ['permission', 'camera_unavailable'];

const stripe = new Stripe(buildConfiguration.BILLSHARK_STRIPE_KEY ?? '');

/** Translates the error messages of the Billshark thunks, which are always in English. */
function translateBillError(english: string | undefined, t: Translate): string {
  switch (english) {
    case BILL_TEXTS.unknown:
      return t('billshark-error-unknown', BILL_TEXTS.unknown);
    case BILL_TEXTS.known:
      return t('billshark-error-known', BILL_TEXTS.known);
    default:
      return t('billshark-error-card-unknown', CARD_TEXTS.unknown);
  }
}

/** Manages the state of the Billshark wizard, which is lost when the screen unmounts. */
export function useBillshark() {
  const { t, l10n } = useL10n();
  const [state, setState] = useState(INITIAL);
  const { throwToast } = useToasts();
  const fileFailure = useErrorToast();
  const pickFile = usePickFile({ includeBase64: true });
  const linkCard = useLinkCard(stripe);
  const { progress, submitBill } = useSubmitBill();
  const hasLeft = useIsUnmounted();
  // The card's token is requested in the background, while the member fills in the form.
  const linking = useRef<Promise<string>>(undefined);
  // A ref changes immediately. State would let a second tap through before the next render.
  const isLinking = useRef(false);

  // Merges into the latest state, not the one of the current render. Patches that arrive after an
  // await therefore don't undo changes made in the meantime.
  const change = (patch: Partial<BillsharkState>) => setState((known) => ({ ...known, ...patch }));
  const transitionTo = (view: BillsharkView, patch: Partial<BillsharkState> = {}) => {
    change({ ...patch, view });
    logFirebaseEvent('tap_billshark', view);
  };

  /** Returns undefined if the form already shows an error message from the server. */
  const describeFailure = async (error: unknown): Promise<string | undefined> => {
    // Other errors have no `failure`, so all three fields are undefined for them and the checks
    // below fall through to the server's messages.
    const { isUnwritten, outcome, message }: Partial<modules.transfers.PaymentFailure> =
      error instanceof PaymentError ? error.failure : {};
    const hint = isUnwritten ? modules.transfers.getStorageFullText(l10n) : undefined;
    // An unknown outcome comes first, because the member must learn of it even if there is also a
    // hint about storage. In that case both texts are joined, with the hint in front.
    if (outcome === 'unknown') {
      const unknown = translateBillError(message, t);
      return hint ? `${hint} ${unknown}` : unknown;
    }
    if (hint) {
      return hint;
    }
    const hasOwnWords = (await parseFormErrorResponse(error)).length > 0;
    return hasOwnWords
      ? undefined
      : t('billshark-error-submit', 'There was an error processing your request. Please try again or contact support.');
  };

  return {
    ...state,
    progress,
    change,
    transitionTo,
    reset: () => setState(INITIAL),
    // Validates the whole card again after each change, because the brand found in the number also
    // decides how long the CVC may be.
    changeCard: (typed: Partial<CardTexts>) =>
      setState((known) => ({ ...known, card: validateCard({ ...known.card.values, ...typed }) })),
    changeForm: (patch: BillsharkFormValue) => setState((known) => ({ ...known, form: { ...known.form, ...patch } })),

    async captureFile(): Promise<void> {
      // Without assets, `photo` is undefined. If there is no error code either, neither branch
      // runs and the state stays as it is.
      const { errorCode, assets: [photo] = [] } = await pickFile();
      if (errorCode) {
        const message = NO_PERMISSION.includes(errorCode)
          ? t('billshark-toast-error-permission', 'Please allow permissions to the camera and photos.')
          : t('billshark-toast-error-file', 'There was an error selecting your file.');
        fileFailure.tell(message);
        captureException('ImagePicker', { extra: { logger: 'billshark', error: errorCode } });
      } else if (photo?.base64) {
        fileFailure.takeBack();
        const file = { uri: `data:image/jpeg;base64,${photo.base64}` };
        // Appends to the files, so a bill can consist of several photos.
        setState((known) => ({ ...known, files: [...known.files, file] }));
      }
    },

    link(): void {
      if (isLinking.current) {
        return;
      }
      isLinking.current = true;
      Keyboard.dismiss();
      // The ref holds the promise after `finally`, so the lock is already released when `submit`
      // or the handlers below see the result.
      linking.current = linkCard(state.card.values).finally(() => {
        isLinking.current = false;
      });
      // The typed card is dropped once a token exists. After a failure it stays in the state, so
      // the member can correct it. Handling the rejection here also keeps it from being reported
      // as unhandled.
      linking.current.then(
        () => change({ card: NO_CARD }),
        () => change({ cardLink: 'failed' }),
      );
      // Runs before the handlers above, which are called asynchronously even if the promise
      // settles quickly. A failure therefore overwrites 'linked', and not the other way round.
      transitionTo('INFORMATION_FORM', { cardLink: 'linked' });
    },

    async submit(): Promise<void> {
      const { provider, files, form } = state;
      Keyboard.dismiss();
      logFirebaseEvent('tap_billshark', 'SUBMIT');
      change({ formError: undefined });
      // Waits for a token request that is still running. A failed one becomes undefined here,
      // since `link` has already recorded it in `cardLink`, and then nothing is submitted.
      const cardToken = await linking.current?.catch(() => undefined);
      if (!provider || !cardToken) {
        return;
      }
      try {
        await submitBill({ provider, files, form, cardToken, onCardRefused: () => change({ cardLink: 'failed' }) });
      } catch (error) {
        // The end of a session is neither logged nor shown as a toast, but it still sets
        // `formError` and rejects like other errors.
        if (!(error instanceof SessionEndedError)) {
          sendFetchError('billshark', error);
          if (hasLeft()) {
            // The form with the detailed error message is no longer mounted.
            throwToast({
              kind: 'error',
              message: t(
                'billshark-toast-error-submit',
                'Your bill may not have reached Billshark. Please check your negotiation history.',
              ),
            });
          }
        }
        change({ formError: await describeFailure(error) });
        // Makes the returned promise reject, so the caller can tell a failure from a success. The
        // view doesn't change in this case.
        throw error;
      }
      transitionTo('PROCESS_AND_CONFIRM');
      if (hasLeft()) {
        throwToast({ kind: 'success', message: t('billshark-toast-success', BILL_TEXTS.success) });
      }
    },
  };
}
