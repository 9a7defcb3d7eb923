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
  /** 2024-03-05 */
  date: string;
  /** Month by month from the first possible day on, which moves on by itself. */
  isMonthly?: boolean;
  /** How often a check or a bill was photographed again. */
  retakes?: number;
}

/** By this the bank's books tell the photographs of one check or bill from those of all others. */
export function getPhotographName({ memo }: Payment): string {
  return memo.replace(' ', '');
}

/** No two photographs are the same, not even of the same check. */
export function createPhoto(payment: Payment): string {
  return `/9j/${payment.retakes ?? 0}/${getPhotographName(payment)}`;
}

/** A review as far as the member's finger is concerned. */
export interface Review {
  press(): void;
  /** The button can't be pressed. */
  isBusy: boolean;
  isWarning?: boolean;
  /** What it says itself of how it ended. */
  word?: 'sent' | 'failed' | 'may be posted';
}

interface ReviewProps {
  params?: object;
  onDraw(review: Review): void;
}

/** One of the application's ways to send money, without what its screens look like. */
export interface Flow {
  /** Whoever sends it. */
  member: string;
  /** What the phone knows of the bank beside the accounts. */
  given?: UnknownAction[];
  /** With these begin the addresses to which it sends, below the API root. */
  paths: string[];
  /**
   * What all of the bank's books hold of it, so that no two payments have the same. By their photographs a check and a bill
   * are the same with another amount, and nobody hands them in twice.
   */
  toldBy?: 'memo' | 'amount' | 'photograph';
  /** Nobody asks for the same once more, such as for the stop of a check. */
  isUnique?: boolean;
  /** News of something else that is sent along. */
  besides?: RegExp;
  formRoute: string;
  reviewRoute: string;
  /** Gives the function that fills in the form and goes on to the review. */
  useFillIn(): (payment: Payment) => unknown;
  Review(props: ReviewProps): React.ReactNode;
  readReceipt(state: RootState): 'sent' | 'failed' | undefined;
  /** What somebody else does at the moment at which the payment leaves for this address. */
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
  // What opens by itself afterwards asks for a rating.
  readReceipt: () => undefined,
};

/** Whatever else is sent from the same review. */
export const reviewedPayments = { ...olderTransfers, toldBy: 'amount' } as const;
