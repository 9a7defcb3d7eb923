import type { UnknownAction } from '@reduxjs/toolkit';
import { useEffect } from 'react';
import { getTransferOutcome } from '@/features/transfers/newTransfer/receipt/transferOutcome';
import { useSendTransfer } from '@/features/transfers/newTransfer/review/useSendTransfer';
import { useTransferFundsContainer } from '@/features/transfers/newTransfer/useTransferFundsContainer';
import { useTransferContainer } from '@/features/transfers/olderTransfer/useTransferContainer';
import type { TransferReviewParams } from '@/features/transfers/review/TransferReviewParams';
import { useTransferReview } from '@/features/transfers/review/useTransferReview';
import { useNavigate } from '@/hooks/navigation/useNavigate';
import { type Cents, modules } from '@/library';
import type { RootState } from '@/store/reducers';
import { days } from '@/ui/drawers';
import { type LoaderProps, useLoaderContainer } from '@/ui/loaders/useLoaderContainer';

export interface Payment {
  amount: Cents;
  from: string;
  to: string;
  memo: string;
  /** ISO date, such as "2024-03-05". */
  date: string;
  /** True for a monthly transfer that starts on the earliest possible date. */
  isMonthly?: boolean;
  retakes?: number;
}

/** Returns the part of the photo data that identifies the check or bill in the bank's ledger. */
export function getPhotographName({ memo }: Payment): string {
  return memo.replace(' ', '');
}

/** Returns the photo's data, which differs between retakes of the same check. */
export function createPhoto(payment: Payment): string {
  return `/9j/${payment.retakes ?? 0}/${getPhotographName(payment)}`;
}

/** State of the review screen, without its UI. */
export interface Review {
  press(): void;
  /** True while the button is disabled. */
  isBusy: boolean;
  isWarning?: boolean;
  /** Result, if shown on the review screen itself. */
  word?: 'sent' | 'failed' | 'may be posted';
}

interface ReviewProps {
  params?: object;
  onDraw(review: Review): void;
}

/** A payment flow of the app, without its UI. */
export interface Flow {
  /** Username of the sender. */
  member: string;
  /** Actions that add required data to the store. Accounts are always loaded. */
  given?: UnknownAction[];
  /** Beginnings of the payment URLs, relative to the API root. */
  paths: string[];
  /**
   * Field with a unique value for each payment in the ledger. Defaults to the memo. Checks and bills are identified by
   * their photo, because a retry can have a different amount.
   */
  toldBy?: 'memo' | 'amount' | 'photograph';
  /** True if members never repeat a successful payment, such as a stop payment on a check. */
  isUnique?: boolean;
  /** Matches toasts that aren't about the payment. */
  besides?: RegExp;
  formRoute: string;
  reviewRoute: string;
  /** Returns the function that fills in the form and opens the review. */
  useFillIn(): (payment: Payment) => unknown;
  Review(props: ReviewProps): React.ReactNode;
  readReceipt(state: RootState): 'sent' | 'failed' | undefined;
  /** Sends a competing request just before the payment request to `path`. */
  forestall?(path: string): Promise<void>;
}

function useFillInTransfer() {
  const { form, reset } = useTransferFundsContainer();
  const { navigate } = useNavigate();
  return async ({ from, to, isMonthly, ...payment }: Payment) => {
    reset();
    const accounts = { fromAccount: from, toAccount: to };
    const timing = isMonthly ? { frequency: 'MONTHLY', date: days.tomorrow() } : { frequency: 'ONCE' };
    await form.setValues({ ...modules.transfers.initialValues, ...payment, ...accounts, ...timing });
    navigate('TransferFundsReview');
  };
}

function TransferReview({ onDraw }: ReviewProps) {
  const { send, warnings, isSending, isSent } = useSendTransfer();
  useEffect(() => onDraw({ press: send, isBusy: isSending || isSent, isWarning: warnings.length > 0 }));
  return null;
}

export const transfers: Flow = {
  member: 'ada',
  paths: ['transfers/'],
  formRoute: 'Transfer',
  reviewRoute: 'TransferFundsReview',
  useFillIn: useFillInTransfer,
  Review: TransferReview,
  readReceipt: ({ transfers }) =>
    (({ success: 'sent', rejected: 'failed', underWay: undefined }) as const)[getTransferOutcome(transfers)],
};

function useFillInOlderTransfer() {
  const { review } = useTransferContainer();
  return ({ from, to, isMonthly, ...payment }: Payment) =>
    review({
      ...payment,
      ...(isMonthly && { date: days.tomorrow() }),
      sourceAccountId: from,
      destinationAccountId: to,
      frequency: isMonthly ? 'MONTHLY' : 'ONCE',
    });
}

function Loader(props: LoaderProps) {
  useLoaderContainer(props);
  return null;
}

function OlderTransferReview({ params, onDraw }: ReviewProps) {
  const { runProps, messaging, shouldPromptReview, logging } = params as TransferReviewParams;
  const review = useTransferReview(runProps, messaging, shouldPromptReview, logging.eventName);
  const { status, isUnderWay, warnings, onSubmit, onSuccess, onError } = review;
  useEffect(() => onDraw({ press: onSubmit, isBusy: isUnderWay, isWarning: warnings.length > 0 }));
  return isUnderWay ? (
    <Loader status={status} onSuccessAnimationCompleted={onSuccess} onErrorAnimationCompleted={onError} />
  ) : null;
}

export const olderTransfers: Flow = {
  member: 'ada',
  paths: ['transfers'],
  formRoute: 'Transfer',
  reviewRoute: 'TransferReview',
  useFillIn: useFillInOlderTransfer,
  Review: OlderTransferReview,
  // This flow has no receipt. The drawer after the transfer only requests a rating of the app.
  readReceipt: () => undefined,
};

/** Defaults for payments that use the review screen of `olderTransfers`. */
export const reviewedPayments = { ...olderTransfers, toldBy: 'amount' } as const;
