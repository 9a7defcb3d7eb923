import { type Cents, createRecordReader } from '@/library';

/** A payment between a business and another company, planned or waiting for an approval. */
export interface ACHPayment {
  id: string;
  /** The account's id. */
  institution_account: string;
  /** The other company's id. */
  recipient?: string | null;
  /** Below zero, the money comes to the account. */
  amount: Cents;
  recurring_rule?: string | null;
  next_transfer_at?: string | null;
  state?: string | null;
  dual_approval_state?: string | null;
}

export const readACHPayments = createRecordReader<{ results: ACHPayment[] }>({
  results: [
    createRecordReader<ACHPayment>({
      id: 'id',
      institution_account: 'id',
      'recipient?': 'id',
      amount: 'amount',
      'recurring_rule?': 'text',
      'next_transfer_at?': 'text',
      'state?': 'text',
      'dual_approval_state?': 'text',
    }),
  ],
});

/** Where two people have to approve, their own state decides. */
export function isAwaitingApproval({ state, dual_approval_state }: ACHPayment): boolean {
  return dual_approval_state ? dual_approval_state === 'schedule_awaiting_approval' : state === 'awaiting_approval';
}
