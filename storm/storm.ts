import { appendFileSync } from 'node:fs';
import { setupPracticeBank } from 'testing/practiceBank';
import { comparePaymentsWithLedger, countBookings } from './books';
import { BUSINESS_ACCOUNT } from './business';
import type { Flow } from './flows';
import { createMember } from './member';
import { createRandom } from './weather';

const { env } = process;

export const STORM_PAYMENTS = Number(env.STORM_PAYMENTS ?? 1000);
export const STORM_SEED = Number(env.STORM_SEED ?? Date.now() % 1_000_000);

/**
 * Prints the history of each faulty payment, and adds the counts to the summary. `endings` contains true for each
 * completed payment, because a test in which few payments complete checks little.
 */
export function report(name: string, endings: readonly boolean[], histories: readonly string[]): void {
  if (histories.length > 0) {
    process.stdout.write(`\n${name}, seed ${STORM_SEED}\n\n${histories.join('\n\n')}\n`);
  }
  const counts = [endings.length, endings.filter(Boolean).length, histories.length];
  appendFileSync(env.STORM_COUNTS ?? '', `${counts.join(' ')}\n`);
  expect(histories.length).toBe(0);
}

/** Sends payments through one flow of the app, and compares the results shown to the member with the bank's ledger. */
export function storm(name: string, flow: Flow): void {
  const bank = setupPracticeBank();
  test(`${name}: the ledger matches the results shown to the member, seed ${STORM_SEED}`, async () => {
    // The app logs an error for each lost response.
    jest.spyOn(console, 'error').mockImplementation();
    // The balance must last for several simulated years, because the business makes payments every week.
    await bank.book({ accountId: BUSINESS_ACCOUNT, amount: 1_000_000_000, description: 'Sales' });
    const wishes = await createMember(flow, bank, createRandom(STORM_SEED)).sendAll(STORM_PAYMENTS);
    report(
      name,
      wishes.map(({ sent }) => sent > 0),
      comparePaymentsWithLedger(wishes, await countBookings(bank, flow)),
    );
    const { held, received, faulty } = await bank.books();
    expect([held, faulty]).toEqual([received, []]);
  });
}
