import { createRecordReader } from '../../requests/createRecordReader';
import type { Cents } from '../../utils/money';

export interface ACHPaymentRecord {
  id: string;
  amount?: Cents;
  /** The source account's id. */
  institution_account?: string;
  /** The recipient's id. */
  recipient?: string;
  /** The kind of payment, such as "CCD". */
  std_ent_cls_code?: string;
  entry_desc?: string | null;
  memo?: string | null;
  /** Of a payment that repeats. */
  recurring_rule?: string | null;
  created_at?: string;
  state?: string | null;
  dual_approval_state?: string | null;
}

export const readACHPayment = createRecordReader<ACHPaymentRecord>({
  id: 'id',
  'amount?': 'amount',
  'institution_account?': 'id',
  'recipient?': 'id',
  'std_ent_cls_code?': 'text',
  'entry_desc?': 'text',
  'memo?': 'text',
  'recurring_rule?': 'text',
  'created_at?': 'text',
  'state?': 'text',
  'dual_approval_state?': 'text',
});
