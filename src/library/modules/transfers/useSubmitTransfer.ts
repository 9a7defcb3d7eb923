import { useCallback } from 'react';
import { useStore } from 'react-redux';
import { actions, type TransferSubmitReply } from '../../entities/transfers/slice';
import { useObjectMemo } from '../../memo/useObjectMemo';
import { useReferenceTo } from '../../memo/useReferenceTo';
import { useLibrary } from '../../provider/useLibrary';
import { combineRunProps } from '../../requests/sendOptions';
import { API } from './api';
import { isScheduled, TransferForm, transformTransferFundsFormFieldsToApiFields } from './form';
import { type StateWithTransfers, selectIsInstantEligible } from './hooks';
import { MAY_BE_POSTED, readPaymentFailure } from './paymentFailures';
import type { RunProps } from './requests';
import { usePaymentRequest } from './usePaymentRequest';

export type SubmitResult = { data: TransferSubmitReply } | { error: { message: string } };

const REJECTED = 'Instant transfer was rejected.';

/** Records how a submitted transfer that failed has ended, and tells the member where no receipt will. */
function useTellFailure() {
  const { dispatch } = useStore();
  const latest = useReferenceTo({ toasts: useLibrary('toasts'), translations: useLibrary('translations') });
  return useCallback(
    async (error: unknown, isLatest: () => boolean): Promise<SubmitResult> => {
      const { toasts, translations } = latest.current;
      const { errors, mayBePosted } = await readPaymentFailure(error);
      const genericText = translations.getString(
        'transfer-generic-error',
        null,
        'We could not process your transfer. Please try again or contact support.',
      );
      const message = mayBePosted ? MAY_BE_POSTED : errors[0]?.description || genericText;
      if (message === REJECTED && isLatest()) {
        dispatch(actions.setTransferRejected());
      } else {
        toasts.throwToast({ kind: mayBePosted ? 'info' : 'error', message });
      }
      return { error: { message } };
    },
    [dispatch, latest],
  );
}

/** The latest submission of all screens. Only that one may say what became of the transfer. */
let latestSubmission: object | undefined;

/**
 * Sends the transfer that the form holds. The key is the review's own; a repeated attempt gets another one where the bank
 * would otherwise take it for the first. While one transfer is under way, another call ends with an error.
 */
export function useSubmitTransfer(idempotencyKey: string) {
  const store = useStore<StateWithTransfers>();
  const form = TransferForm.useForm();
  const { send, acknowledge, loading } = usePaymentRequest();
  const tellFailure = useTellFailure();
  const submitTransfer = useCallback(
    async (runProps: RunProps<TransferSubmitReply> = {}): Promise<SubmitResult> => {
      const isEligible = selectIsInstantEligible(store.getState()) === true;
      const values = { ...form.values, instant: form.values.instant && isEligible };
      const submission = { payload: transformTransferFundsFormFieldsToApiFields(values), idempotencyKey };
      const isLatest = () => latestSubmission === submission;
      const action = isScheduled(values)
        ? API.submitTransferScheduled(submission)
        : API.submitTransferImmediate(submission);
      let result: Promise<SubmitResult> | SubmitResult = { error: { message: 'The transfer has not ended.' } };
      const own = {
        action,
        onData(reply: TransferSubmitReply) {
          result = { data: reply };
          if (isLatest()) {
            const isFollowed = typeof reply?.transfer?.payment_identification === 'string';
            store.dispatch(isFollowed ? actions.setInstantTransferCreated(reply) : actions.setTransferCreated());
          }
        },
        onError(error: unknown) {
          result = tellFailure(error, isLatest);
        },
      };
      const sent = send(combineRunProps(own, runProps));
      if (sent) {
        // What became of an earlier transfer is no answer to this one.
        latestSubmission = submission;
        store.dispatch(actions.resetTransferSubmitted());
      }
      await sent;
      return result;
    },
    [store, form, send, tellFailure, idempotencyKey],
  );
  return useObjectMemo({ submitTransfer, acknowledge, loading });
}
