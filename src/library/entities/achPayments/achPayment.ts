import { createRecordReader } from '../../requests/createRecordReader';
import type { Cents } from '../../utils/money';

/** An ACH payment of a business: sent, scheduled, or awaiting approval. */
export interface ACHPaymentRecord {
  id: string;
  /** Negative for a payment to the business's own account. */
  amount: Cents;
  /** Id of the business's own account. */
  institution_account: string;
  recipient?: string | null;
  /** ACH standard entry class code, such as "CCD". */
  std_ent_cls_code?: string | null;
  entry_desc?: string | null;
  memo?: string | null;
  /** Undefined or null for a one-time payment. */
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

/** `dual_approval_state` takes precedence over `state`. */
export function isAwaitingApproval({ state, dual_approval_state }: ACHPaymentRecord): boolean {
  return dual_approval_state ? dual_approval_state === 'schedule_awaiting_approval' : state === 'awaiting_approval';
}
