/*
 * Runs the requests that a submission consists of, strictly in order: member, card, bill. Each
 * step needs the one before it, so the first error that isn't tolerated ends the run and reaches
 * the caller. `progress` names the current step and is cleared at the end, whether the run
 * succeeded or not.
 */
import { useRef, useState } from 'react';
import { useThunkCallback } from '@/hooks/useThunkCallback';
import { useL10n } from '@/l10n';
import { getErrorResponse, parseFormErrorResponse } from '@/library';
import type { BillsharkProvider } from '@/store/older/records';
import {
  createBillsharkBillIfNeeded,
  createBillsharkPaymentIfNeeded,
  createBillsharkUserIfNeeded,
} from '@/store/thunks/writes';
import { hasRejectionStatus } from '../wizards/isRejectedByPartner';
import type { BillsharkFormValue } from './BillsharkForm';
import type { BillFile } from './FileUploadCapture';

interface Submission {
  provider: BillsharkProvider;
  form: BillsharkFormValue;
  files: BillFile[];
  cardToken: string;
  /** Called if the card was rejected. A new token is needed then. */
  onCardRefused(): void;
}

const UNPROCESSABLE = 422;

/**
 * Checks both the status and the exact English text of the first message, because a 422 alone can
 * also mean that the entered data is invalid.
 */
async function isAlreadyRegistered(error: unknown): Promise<boolean> {
  const [message] = await parseFormErrorResponse(error);
  return getErrorResponse(error)?.status === UNPROCESSABLE && message === 'A Billshark user already exists.';
}

/** Registers the member and the card, then submits the bill. A retry doesn't register the same card again. */
export function useSubmitBill() {
  const { t } = useL10n();
  const createUser = useThunkCallback(createBillsharkUserIfNeeded);
  const createPayment = useThunkCallback(createBillsharkPaymentIfNeeded);
  const createBill = useThunkCallback(createBillsharkBillIfNeeded);
  const [progress, setProgress] = useState<string>();
  // A card token can be registered only once, so a retry skips that request.
  const usedToken = useRef<string>(undefined);

  const run = async ({ provider, form, files, cardToken, onCardRefused }: Submission) => {
    const { dateOfBirth, tinLastFour = '' } = form;
    if (!dateOfBirth) {
      throw new Error('The date of birth is missing.');
    }
    setProgress(t('billshark-label-progress-account', 'Creating Your Billshark Account'));
    // Sent on each attempt, including retries. An existing registration counts as success, so a
    // retry gets past this step.
    await createUser({ dateOfBirth, tinLastFour }).catch(async (error: unknown) => {
      if (!(await isAlreadyRegistered(error))) {
        throw error;
      }
    });
    if (usedToken.current !== cardToken) {
      setProgress(t('billshark-label-progress-payment', 'Verifying Your Payment Info'));
      await createPayment(cardToken).catch((error: unknown) => {
        // Only a rejection asks for a new card. After other errors, such as a lost connection, the
        // same token can be tried again.
        if (hasRejectionStatus(error)) {
          onCardRefused();
        }
        throw error;
      });
      // Set only after the request has succeeded. If the bill then fails to upload, a retry with
      // the same token goes straight to the upload, while a newly linked card has a different
      // token and is registered.
      usedToken.current = cardToken;
    }
    setProgress(t('billshark-label-progress-bill', 'Uploading Your Bill to Billshark'));
    await createBill(provider.provider_id, form, files);
  };
  return { progress, submitBill: (submission: Submission) => run(submission).finally(() => setProgress(undefined)) };
}
