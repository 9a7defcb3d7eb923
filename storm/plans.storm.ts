import { setupPracticeBank } from 'testing/practiceBank';
import { advanceToMidnight, installClock, writeLine } from './clock';
import { planKinds } from './planKinds';
import { createPlanOwner, type PlanStory, VERSIONS } from './planOwner';
import { report, STORM_PAYMENTS, STORM_SEED } from './storm';
import { createRandom } from './weather';

/** Number of scheduled payments per type, as a fraction of the payments in the other tests. */
const SHARE = 0.1;

/** Factor by which the app's timeouts are shortened. */
const HASTE = 10;

const DAY_MS = 24 * 60 * 60 * 1000;

const SALARY = 100_000_000;

const bank = setupPracticeBank();

beforeAll(() => {
  // The app logs an error for each lost response.
  jest.spyOn(console, 'error').mockImplementation();
  installClock();
  const { setTimeout: start } = globalThis;
  const startEarly = (call: () => void, ms = 0, ...given: []) => start(call, ms / HASTE, ...given);
  Object.assign(globalThis, { setTimeout: startEarly });
});

/** Compares the result shown to the member with the dates on which the payment was made. */
function findFaults({ isRepeated, ending, paid }: PlanStory, payments: number[]): string[] {
  const isTooSoon = (time: number, index: number) => index > 0 && time - (payments[index - 1] ?? 0) < 6 * DAY_MS;
  const found = {
    'paid after it was deleted': ending === 'deleted' && payments.length > paid,
    'changed, and never paid': ending === 'changed' && payments.length === 0,
    'paid twice': !isRepeated && payments.length > 1,
    'paid twice in a week': payments.some(isTooSoon),
  };
  return Object.entries(found).flatMap(([fault, isFound]) => (isFound ? [fault] : []));
}

test.each(Object.entries(planKinds))('changed or deleted %s match the result shown in the app', async (name, kind) => {
  const owner = await createPlanOwner(kind, bank, createRandom(STORM_SEED));
  await bank.book({ accountId: kind.account, amount: SALARY, description: 'Salary' });
  const stories: PlanStory[] = [];
  for (let number = 1; number <= STORM_PAYMENTS * SHARE; number += 1) {
    stories.push(await owner.deal(number * VERSIONS));
  }
  await owner.clearUp();

  // In two weeks, single payments are made once, and weekly payments twice.
  for (let week = 0; week < 2; week += 1) {
    advanceToMidnight(-8 * DAY_MS);
    await owner.stay();
    await owner.refresh();
  }
  const histories: string[] = [];
  for (const story of stories) {
    const payments = await owner.readPayments(story.first);
    const faults = [...story.faults, ...findFaults(story, payments)];
    const days = payments.map((time) => new Date(time).toDateString()).join(', ') || 'no day';
    const lines = [`${story.first}: ${faults.join(', ')}`, ...story.history, writeLine(`its money left on ${days}`)];
    histories.push(...(faults.length > 0 ? [lines.join('\n')] : []));
  }
  report(
    `planned ${name}`,
    stories.map(({ ending }) => ending !== 'given up'),
    histories,
  );
});
