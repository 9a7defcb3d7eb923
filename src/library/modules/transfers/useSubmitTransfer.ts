import { useCallback, useRef } from 'react';
import { useStore } from 'react-redux';
import { actions, type TransferSubmitReply } from '../../entities/transfers/slice';
import { isRejectedPayment } from '../../entities/transfers/transferState';
import { useObjectMemo } from '../../memo/useObjectMemo';
import { useReferenceTo } from '../../memo/useReferenceTo';
import { type LibraryTranslations, useLibrary } from '../../provider/useLibrary';
import { attachWarningsToRunProps } from '../../requests/idempotency';
import { combineRunProps } from '../../requests/sendOptions';
import { API } from './api';
import { isScheduled, TransferForm, transformTransferFundsFormFieldsToApiFields } from './form';
import { type StateWithTransfers, selectIsInstantEligible } from './hooks';
import { getUnknownOutcomeText, type PaymentFailure, type PaymentTexts } from './paymentEndings';
import type { RunProps } from './requests';
import { usePaymentRequest } from './usePaymentRequest';

export type SubmitResult =
  | { data: TransferSubmitReply }
  | {
      error: {
        message: string;
        /** Warnings that the member has to accept before the bank makes the transfer. */
        warnings?: PaymentFailure['warnings'];
        /** True if nothing was sent, for example because the member cancelled when asked about a duplicate. */
        isCancelled?: boolean;
      };
    };

const REJECTED = 'Instant transfer was rejected.';

const NOT_SENT: SubmitResult = { error: { message: 'The transfer was not sent.', isCancelled: true } };

function getTexts(translations: LibraryTranslations, isPlanned: boolean): PaymentTexts {
  const translate = (id: string, english: string) => translations.getString(id, null, english);
  return {
    unknown: getUnknownOutcomeText(translate, isPlanned ? 'plannedTransfer' : 'transfer'),
    refused: translations.getString('header-transfer-rejected', null, 'Transfer rejected'),
    success: isPlanned
      ? translations.getString('transfer-scheduled-toast-success', null, 'Transfer scheduled')
      : translations.getString('transfer-toast-success', null, 'Transfer sent'),
    error: translations.getString(
      'transfer-generic-error',
      null,
      'We could not process your transfer. Please try again or contact support.',
    ),
  };
}

/** Returns the store action for the bank's response to a transfer. */
function createOutcomeAction(reply: TransferSubmitReply, isInstant: boolean) {
  const { payment_identification, state } = reply.transfer ?? {};
  if (isRejectedPayment(reply)) {
    return actions.setTransferRejected();
  }
  if (payment_identification && typeof payment_identification === 'string') {
    return actions.setInstantTransferCreated({ transfer: { payment_identification, state } });
  }
  return isInstant ? actions.setTransferPending() : actions.setTransferCreated();
}

/** The latest transfer sent from any screen. Responses to earlier transfers must not change the displayed state. */
let latestSubmission: object | undefined;

/**
 * Returns a function that sends the transfer in the form. `idempotencyKey` is created once per review, and replaced if
 * the bank would otherwise mistake a new transfer for a retry. While a transfer is in flight, further calls return an
 * error.
 *
 * Errors are shown as a toast. Receipts and warnings are displayed by the function that the caller passes to `tell`.
 * Accepted warnings are sent with the next attempt.
 */
export function useSubmitTransfer(idempotencyKey: string) {
  const store = useStore<StateWithTransfers>();
  const form = TransferForm.useForm();
  const { send, loading } = usePaymentRequest();
  const translations = useReferenceTo(useLibrary('translations'));
  const lastEnding = useRef<ReturnType<typeof send>>(undefined);
  const submitTransfer = useCallback(
    async (
      runProps: RunProps<TransferSubmitReply> = {},
      acceptedWarnings: PaymentFailure['warnings'] = [],
    ): Promise<SubmitResult> => {
      const isEligible = selectIsInstantEligible(store.getState()) === true;
      const values = { ...form.values, instant: form.values.instant && isEligible };
      const submission = { payload: transformTransferFundsFormFieldsToApiFields(values), idempotencyKey };
      const isLatest = () => latestSubmission === submission;
      const isPlanned = isScheduled(values);
      const action = isPlanned ? API.submitTransferScheduled(submission) : API.submitTransferImmediate(submission);
      const own = {
        action,
        onData(reply: TransferSubmitReply) {
          if (isLatest()) {
            store.dispatch(createOutcomeAction(reply, values.instant));
          }
        },
      };
      const request = attachWarningsToRunProps(combineRunProps(own, runProps), acceptedWarnings);
      const sent = send({ ...request, texts: getTexts(translations.current, isPlanned) });
      if (!sent) {
        return NOT_SENT;
      }
      // The outcome of the previous transfer must not be shown for this one.
      latestSubmission = submission;
      lastEnding.current = sent;
      store.dispatch(actions.resetTransferSubmitted());
      const ending = await sent;
      if (ending?.reply) {
        // A transfer that was rejected in a 2xx response has a receipt, so it isn't returned as an error.
        return { data: ending.reply };
      }
      if (ending?.outcome === 'warned') {
        return { error: { message: ending.message, warnings: ending.warnings } };
      }
      if (ending?.message === REJECTED && isLatest()) {
        store.dispatch(actions.setTransferRejected());
      } else {
        ending?.tell();
      }
      return ending ? { error: { message: ending.message } } : NOT_SENT;
    },
    [store, form, send, translations, idempotencyKey],
  );
  const tell = useCallback(async (show: () => void) => (await lastEnding.current)?.tell(show), []);
  return useObjectMemo({ submitTransfer, tell, loading });
}
