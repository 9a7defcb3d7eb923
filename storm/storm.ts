import { setupPracticeBank } from 'testing/practiceBank';
import { settle } from './books';
import { createMember } from './member';
import type { Flow } from './flows';
import { createRandom } from './weather';

const PAYMENTS = Number(process.env.STORM_PAYMENTS ?? 1500);

/** Sends money in one of the application's ways until the books can be compared. */
export function storm(name: string, flow: Flow): void {
  const bank = setupPracticeBank();
  test(name, async () => {
    jest.spyOn(console, 'warn').mockImplementation();
    jest.spyOn(console, 'error').mockImplementation();
    const seed = Number(process.env.STORM_SEED ?? Date.now() % 1000000);
    const member = createMember(flow, bank, createRandom(seed));
    const start = performance.now();
    const wishes = await member.sendAll(PAYMENTS);
    const account = settle(wishes, await bank.transfers());
    process.stdout.write(`${JSON.stringify([name, seed, performance.now() - start, account], null, 1)}\n`);
    const bad = new Set(Object.values(account.faults).flat());
    const all = await bank.requests();
    const out = all.filter((r) => r.method === 'POST' && bad.has((r.body as { memo: string })?.memo)).map((r) => [r.headers.date, r.headers['idempotency-key'], JSON.stringify(r.body)].join(' '));
    require('node:fs').writeFileSync('/tmp/bad.' + flow.reviewRoute, out.join('\n') + '\n' + JSON.stringify((await bank.transfers()).filter((t) => bad.has(t.memo ?? '')), null, 1));
    const { held, received, faulty } = await bank.books();
    expect([held, faulty]).toEqual([received, []]);
  });
}
