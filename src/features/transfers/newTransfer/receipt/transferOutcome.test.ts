/*
 * Checks how the state of a transfer and that of its instant payment combine into one outcome.
 */
import type { TransferOutcome } from '@/library';
import { getTransferOutcome } from './transferOutcome';

// A processed transfer still counts as under way until its payment has a final state. A canceled
// one is rejected even while the payment awaits a response.
test.each<[transfer: string | undefined, payment: string | undefined, TransferOutcome]>([
  ['processed', 'awaiting_response', 'underWay'],
  ['processed', 'posted', 'success'],
  ['processed', 'accepted_without_post', 'success'],
  ['processed', 'rejected', 'rejected'],
  ['processed', 'failed', 'rejected'],
  ['processed', 'returned', 'rejected'],
  ['processed', undefined, 'underWay'],
  ['declined', undefined, 'rejected'],
  ['canceled', 'awaiting_response', 'rejected'],
  ['pending', undefined, 'underWay'],
  [undefined, undefined, 'underWay'],
])(
  'an instant transfer in state %s with a payment in state %s has the outcome "%s"',
  (transferState, state, outcome) => {
    // The payment id is set in each case, which makes `getTransferOutcome` consult the payment,
    // even if there is none yet.
    const fednowPayment = state === undefined ? undefined : { state };
    expect(getTransferOutcome({ transferState, paymentIdentification: '1', fednowPayment })).toBe(outcome);
  },
);

test('a standard transfer is successful as soon as the bank has processed it', () => {
  expect(getTransferOutcome({ transferState: 'processed' })).toBe('success');
});
