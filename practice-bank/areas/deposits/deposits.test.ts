/*
 * Follows one check deposit from its booking to its release, and compares the account's two
 * balances at each stage.
 */
import { createBank } from '../../bank';
import { DAY_MS } from '../../server/clock';
import { getBalances } from '../accounts/ledger';
import { createDeposits } from './records';

test('a deposited check is booked immediately, but its money is available only after the hold', () => {
  const bank = createBank();
  const book = bank.records(createDeposits);
  const account = bank.accounts.getOwn('member-ada', 'ada-household');
  const { ledger, available } = getBalances(account);
  const { id } = book.make('member-ada', { account_id: 'ada-household', amount: 2000, front: '', back: '' });
  // The ledger grows by 2000, but a hold of the same amount leaves the available balance as it
  // was.
  expect(getBalances(account)).toMatchObject({ ledger: Number(ledger) + 2000, available });
  // Moving the clock releases nothing by itself. The hold ends only when postDue compares its end
  // with the new time.
  bank.clock.set(new Date(Date.now() + 7 * DAY_MS));
  book.postDue();
  expect(getBalances(account)).toMatchObject({ available: Number(available) + 2000 });
  expect(book.get('member-ada', id).state).toBe('posted');
});
