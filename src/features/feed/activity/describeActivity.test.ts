/*
 * Checks how createActivityRow turns a transaction and its account into a row, with one table of
 * cases that runs in several time zones.
 */
import { inEachTimeZone } from 'testing/timeZones';
import type { Translate } from '@/l10n';
import type { TransactionRecord } from '@/store/slices/transactionRecords';
import { createActivityRow } from './useActivityContainer';

/**
 * Translates a single id and returns the English text for the others, so only the check's header
 * differs.
 */
const inSpanish: Translate = (id, english) => (id === 'transaction-type-check' ? 'Cheque' : english);
const ACCOUNT = { id: 'a', name: 'Free Checking', nickname: 'Household' };

inEachTimeZone(() => {
  test.each<[string, Partial<TransactionRecord>, object]>([
    [
      'a posted transaction shows the date from the bank, in every time zone of the device',
      { amount: -1234567, settled_at: '2024-03-01T01:30:00-05:00', created_at: '2024-02-28T10:00:00-05:00' },
      { subHeader: 'Mar 1, Household', amount: '-$12,345.67', isPending: false },
    ],
    [
      'a pending transaction shows the date on which it was created',
      { amount: 0, settled_at: null, created_at: '2024-02-29T23:30:00-05:00' },
      { subHeader: 'Feb 29, Household', amount: '+$0.00', isPending: true },
    ],
    [
      'a check without a description shows its number, in the member’s language',
      { description: '', source: 'check', check: { number: '1042' } },
      { header: 'Cheque 1042' },
    ],
  ])('%s', (_name, transaction, expected) => {
    // The case is spread last, so its fields replace the defaults. The repeated spaces in the
    // default description test that the header collapses them, in each case that doesn't set its
    // own description.
    const record = { id: 't1', account_id: 'a', amount: 0, description: 'CORNER   COFFEE', ...transaction };
    expect(createActivityRow({ transaction: record, account: ACCOUNT }, inSpanish)).toMatchObject({
      header: 'CORNER COFFEE',
      ...expected,
    });
  });
});
