import { createRecordReader } from '../../requests/createRecordReader';
import type { Cents } from '../../utils/money';

/** A payment between a business and another company: made, planned, or waiting for an approval. */
export interface ACHPaymentRecord {
  id: string;
  /** Below zero, the money comes to the account. */
  amount: Cents;
  /** The id of the business's own account. */
  institution_account: string;
  /** The other company's id. */
  recipient?: string | null;
  /** The kind of payment, such as "CCD". */
  std_ent_cls_code?: string | null;
  entry_desc?: string | null;
  memo?: string | null;
  /** Of a payment that repeats. */
  recurring_rule?: string | null;
  next_transfer_at?: string | null;
  created_at?: string;
  state?: string | null;
  dual_approval_state?: string | null;
}

export const readACHPayment = createRecordReader<ACHPaymentRecord>({
  id: 'id',
  amount: 'amount',
  institution_account: 'id',
  'recipient?': 'id',
  'std_ent_cls_code?': 'text',
  'entry_desc?': 'text',
  'memo?': 'text',
  'recurring_rule?': 'text',
  'next_transfer_at?': 'text',
  'created_at?': 'text',
  'state?': 'text',
  'dual_approval_state?': 'text',
});

export const readACHPayments = createRecordReader<{ results: ACHPaymentRecord[] }>({ results: [readACHPayment] });

/** Where two people have to approve, their own state decides. */
export function isAwaitingApproval({ state, dual_approval_state }: ACHPaymentRecord): boolean {
  return dual_approval_state ? dual_approval_state === 'schedule_awaiting_approval' : state === 'awaiting_approval';
}
