import type { RunningBank } from '../practice-bank/startBank';
import { countBookings, type Intentions } from './books';
import { createPhone, type Flow, type Payment, type Phone, type Word, wait } from './phone';
import { forecast, type Random, type Weather } from './weather';

/** More than the account ever holds. The first try is refused, and then the salary comes. */
const TOO_MUCH = 500000;

/** How often a member tries before they believe what they are told. */
const PATIENCE = 8;

/** Sends money through the storm as a person would, and remembers what they were told. */
export function createMember(flow: Flow, bank: RunningBank, random: Random) {
  const trace = (...a: unknown[]) => require('node:fs').appendFileSync('/tmp/storm.log', performance.now() + ' ' + a.join(' ') + '\n');
  let weather: Weather = { odds: 0 };
  const lies: string[] = [];
  const chance = (probability: number) => random() < probability;

  const phone: Phone = createPhone(flow, async () => {
    const { disturbance } = weather;
    trace('leaves', JSON.stringify(disturbance));
    weather = { odds: 0 };
    if (disturbance) {
      const paths = flow.reviewRoute === 'TransferReview' ? 'transfers' : 'transfers/';
      await bank.disturb({ path: paths, method: 'POST', ...disturbance });
    }
  });

  /** Waits for news. When the application has ended there are none. */
  async function listen(end: Weather['end']): Promise<Word | undefined> {
    const endsAt = end === 'while waiting' ? performance.now() + random() * 40 : Number.POSITIVE_INFINITY;
    const began = performance.now();
    while (!phone.hasEnded() && performance.now() < endsAt) {
      const word = phone.read();
      if (word) {
        return word;
      }
      await wait(3);
      if (performance.now() - began > 5000) { throw new Error('STUCK ' + phone.debug()); }
    }
    await phone.end();
    return undefined;
  }

  /** Presses the button, and once more for each warning. */
  async function attempt(canBeRefused: boolean): Promise<Word | undefined> {
    weather = forecast(random, canBeRefused);
    const { end } = weather;
    const presses = chance(0.3) ? 2 : 1;
    const writes = end === 'while writing' ? Math.floor(random() * 6) : Number.POSITIVE_INFINITY;
    await phone.press(presses, writes);
    return listen(end);
  }

  // (...a: unknown[]) => require("node:fs").appendFileSync("/tmp/storm.log", a.join(" ") + "\n");
  async function send(payment: Payment, told: Intentions): Promise<void> {
    let isUnanswered = false;
    let isAtReview = false;
    let word: Word | undefined;
    for (let tries = 0; tries < PATIENCE; tries += 1) {
      trace("try", tries);
      if (phone.hasEnded()) {
        await phone.start();
        isAtReview = false;
      } else if (chance(0.05)) {
        phone.signOut();
        await phone.signIn();
        isAtReview = false;
      }
      if (!isAtReview || chance(0.5)) {
        await phone.review(payment);
      }
      trace("reviewed");
      do {
        word = await attempt(!isUnanswered && payment.amount < TOO_MUCH);
      } while (word === 'warned');
      trace(payment.memo, tries, word, JSON.stringify(weather));
      isUnanswered ||= word !== 'failed';
      isAtReview = flow.reviewRoute !== 'TransferReview';
      if (word === 'sent') {
        told.sent += 1;
        return;
      }
      if (word === 'failed') {
        const booked = countBookings(await bank.transfers()).get(payment.memo) ?? 0;
        if (booked > told.sent) {
          lies.push(payment.memo);
        }
        if (payment.amount === TOO_MUCH) {
          await bank.book({ accountId: payment.from, amount: TOO_MUCH, description: 'Salary' });
        }
      }
    }
    told[word === 'failed' ? 'failed' : 'unknown'] += 1;
  }

  return {
    /** The payments of which the member was told that they had failed, although the bank had booked them. */
    lies,
    async sendAll(count: number): Promise<Intentions[]> {
      const all: Intentions[] = [];
      for (let number = 1; number <= count; number += 1) {
        const [from, to] = chance(0.5) ? ['ada-household', 'ada-checking'] : ['ada-checking', 'ada-household'];
        const payment = { from, to, memo: `Payment ${number}`, amount: Math.ceil(random() * 50) };
        const told = { memo: payment.memo, sent: 0, failed: 0, unknown: 0 };
        all.push(told);
        await send(payment, told);
        if (told.sent > 0 && chance(0.1)) {
          // The same once more is another payment, also after an end at the very moment of the good news.
          if (chance(0.5)) {
            await phone.end();
          }
          await send(payment, told);
        }
      }
      await phone.end();
      return all;
    },
  };
}
