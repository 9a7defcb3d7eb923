import { readOutcome, type TransferOutcome } from './transferOutcome';

test.each<[transfer: string | undefined, payment: string | undefined, TransferOutcome]>([
  ['processed', undefined, 'success'],
  ['processed', 'awaiting_response', 'success'],
  ['processed', 'accepted_without_post', 'success'],
  ['processed', 'rejected', 'rejected'],
  ['processed', 'held', 'underWay'],
  ['declined', undefined, 'rejected'],
  ['pending', undefined, 'underWay'],
  [undefined, undefined, 'underWay'],
])('a transfer that is %s with a payment that is %s is a %s', (transferState, state, outcome) => {
  expect(readOutcome(transferState, state === undefined ? undefined : { state })).toBe(outcome);
});
