import type { Cents } from '@/library';
import type { Bank } from '../../bank.ts';
import { DAY_MS, writeDay, writeStartOfDay } from '../../server/clock.ts';
import { createRecords } from '../../server/records.ts';

interface ACHPayment {
  id: string;
  institution_account: string;
  recipient: string;
  amount: Cents;
  state: string;
  recurring_rule?: string;
  next_transfer_at?: string;
  ach_company?: string;
  company_id?: string;
}

/** What a business pays to other companies: planned and recurring payments, and one that waits for an approval. */
export function createAchPayments(bank: Bank) {
  const next = writeDay(new Date(bank.clock.now().getTime() + 5 * DAY_MS));
  const payment = { institution_account: 'birch-operating', recipient: 'recipient-mill' };
  const scheduled: ACHPayment = {
    ...payment,
    id: 'ach-scheduled-mill',
    amount: 240000,
    recurring_rule: `DTSTART:${next.replaceAll('-', '')}\nRRULE:FREQ=WEEKLY;INTERVAL=1;UNTIL=20991231`,
    next_transfer_at: writeStartOfDay(next),
    state: 'active',
    ach_company: 'Birch & Sons',
  };
  const awaitingApproval: ACHPayment = {
    ...payment,
    id: 'ach-mill',
    amount: 31250,
    state: 'awaiting_approval',
    company_id: 'company-birch',
  };
  return {
    scheduled: createRecords(bank, 'payment', { 'birch-operating': [scheduled] }),
    awaitingApproval: createRecords(bank, 'payment', { 'birch-operating': [awaitingApproval] }),
  };
}
