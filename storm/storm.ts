import { setupPracticeBank } from 'testing/practiceBank';
import { countBookings, settle } from './books';
import type { Flow } from './flows';
import { createMember } from './member';
import { createRandom } from './weather';

const { env } = process;

export const STORM_PAYMENTS = Number(env.STORM_PAYMENTS ?? 1000);
export const STORM_SEED = Number(env.STORM_SEED ?? Date.now() % 1_000_000);

/** Sends money in one of the application's ways, and compares what the member was told with the bank's books. */
export function storm(name: string, flow: Flow): void {
  const bank = setupPracticeBank();
  test(`${name}, seed ${STORM_SEED}`, async () => {
    // The application tells of every answer that it misses.
    jest.spyOn(console, 'error').mockImplementation();
    const wishes = await createMember(flow, bank, createRandom(STORM_SEED)).sendAll(STORM_PAYMENTS);
    const { faults, ...counts } = settle(wishes, await countBookings(bank, flow));
    const lines = Object.entries({ ...counts, ...faults }).map(
      ([what, found]) => `  ${what}: ${Array.isArray(found) ? [found.length, ...found].join(' ') : found}\n`,
    );
    process.stdout.write(`\n${name}, seed ${STORM_SEED}\n${lines.join('')}`);

    expect(Object.values(faults).flat()).toEqual([]);
    const { held, received, faulty } = await bank.books();
    expect([held, faulty]).toEqual([received, []]);
  });
}
