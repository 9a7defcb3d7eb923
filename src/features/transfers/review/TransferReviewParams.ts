import type { ReactNode } from 'react';
import type { Cents, SendOptions } from '@/library';

/** A row is hidden if its value is undefined or empty. */
export type ReviewRow = readonly [label: string, value: string | undefined, tooltip?: string];

export interface ReviewSection {
  title?: string;
  rows: readonly ReviewRow[];
}

export interface ReviewCardContent {
  title?: string;
  subtitle?: string;
  /** Shown in a large font. No amount is shown if undefined. */
  amount?: Cents;
  sections: readonly ReviewSection[];
  /** Text below the card. */
  description?: string;
  titleRightContent?: ReactNode;
  /** Content at the top of the card, above the amount. */
  headerContent?: ReactNode;
}

export interface TransferReviewParams {
  review: ReviewCardContent & {
    buttonLabel: string;
    /** Markdown text above the button. */
    disclosure?: string;
  };
  /** Sent when the member confirms. */
  runProps: SendOptions;
  messaging?: {
    success?: string;
    /** Fallback if the error response has no message for members. */
    error?: string;
    /** Message for an unknown outcome. Set it for payments that aren't transfers: the default says "transfer". */
    unknown?: string;
    /** Warning that appears after the payment if no other user can approve it. */
    userNeedsApprovalAlert?: string;
  };
  logging: { eventName: string; eventDescription?: string };
  /** True if the member may be asked to rate the app after the payment. */
  shouldPromptReview?: boolean;
}

export type ReviewProps = Pick<TransferReviewParams, 'review' | 'messaging' | 'logging'>;
