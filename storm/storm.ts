import { setupPracticeBank } from 'testing/practiceBank';
import { settle } from './books';
import type { Flow } from './flows';
import { createMember } from './member';
import { createRandom } from './weather';

const { STORM_PAYMENTS = 1000, STORM_SEED = Date.now() % 1_000_000 } = process.env;

/** Sends money in one of the application's ways, and compares what the member was told with the bank's books. */
export function storm(name: string, flow: Flow): void {
  const bank = setupPracticeBank();
  test(name, async () => {
    // The application tells of every answer that it misses.
    jest.spyOn(console, 'error').mockImplementation();
    const wishes = await createMember(flow, bank, createRandom(Number(STORM_SEED))).sendAll(Number(STORM_PAYMENTS));
    const { faults, ...counts } = settle(wishes, await bank.transfers());
    const lines = Object.entries({ ...counts, ...faults }).map(
      ([what, found]) => `  ${what}: ${Array.isArray(found) ? [found.length, ...found].join(' ') : found}\n`,
    );
    process.stdout.write(`\n${name}, seed ${STORM_SEED}\n${lines.join('')}`);

    expect(Object.values(faults).flat()).toEqual([]);
    const { held, received, faulty } = await bank.books();
    expect([held, faulty]).toEqual([received, []]);
  });
}
