import type { ReactNode } from 'react';
import type { Cents, SendOptions } from '@/library';

/** A row without a value isn't shown. */
export type ReviewRow = readonly [label: string, value: string | undefined, tooltip?: string];

export interface ReviewSection {
  title?: string;
  rows: readonly ReviewRow[];
}

/** What a review card shows. */
export interface ReviewCardContent {
  title?: string;
  subtitle?: string;
  /** Shown large. Absent means no such line. */
  amount?: Cents;
  sections: readonly ReviewSection[];
  /** Stands under the card. */
  description?: string;
  /** At the right of the title. */
  titleRightContent?: ReactNode;
  /** At the top, inside the card. */
  headerContent?: ReactNode;
}

/** Everything that the review needs from the flow that opens it. */
export interface TransferReviewParams {
  review: ReviewCardContent & {
    buttonLabel: string;
    /** In Markdown, above the button. */
    disclosure?: string;
  };
  /** What is sent once the member confirms. */
  runProps: SendOptions;
  messaging?: {
    success?: string;
    /** For an error that the bank doesn't explain. */
    error?: string;
    /** For a payment without an answer, if it isn't called a transfer. */
    unknown?: string;
    /** For members whose payment nobody else can approve. */
    userNeedsApprovalAlert?: string;
  };
  logging: { eventName: string; eventDescription?: string };
  /** Whether the member may be asked to rate the application afterwards. */
  shouldPromptReview?: boolean;
}

/** The part that doesn't depend on how the payment is sent. */
export type ReviewProps = Pick<TransferReviewParams, 'review' | 'messaging' | 'logging'>;
