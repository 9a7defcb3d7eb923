import type { RunningBank } from '../practice-bank/startBank';
import { countBookings, type Wishes } from './books';
import type { Flow, Payment } from './flows';
import { createPhone, until, type Word } from './phone';
import { CALM, forecast, type Random } from './weather';

/** More than the account ever holds. The first try is refused, and then the salary comes. */
const TOO_MUCH = 500000;

/** How often a member tries before they believe what they are told. */
const PATIENCE = 8;

/** Sends money through the storm as a person would, and remembers what they were told. */
export function createMember(flow: Flow, bank: RunningBank, random: Random) {
  const chance = (probability: number) => random() < probability;
  let weather = CALM;

  const phone = createPhone(flow, async () => {
    const { disturbance } = weather;
    weather = CALM;
    if (disturbance) {
      await bank.disturb({ path: flow.path, method: 'POST', ...disturbance });
    }
  });

  /** Waits for news, of which there are none when the application ends first. */
  async function listen(endsAfterMs: number): Promise<Word | undefined> {
    const start = Date.now();
    const look = () => phone.read() ?? (Date.now() - start >= endsAfterMs ? 'none' : undefined);
    const news = await until('for news', () => (phone.hasEnded() ? 'none' : look()));
    if (news !== 'none') {
      return news;
    }
    await phone.end();
    return undefined;
  }

  async function press(canBeRefused: boolean): Promise<Word | undefined> {
    weather = forecast(random, canBeRefused);
    const { end } = weather;
    await phone.press(chance(0.3) ? 2 : 1, end === 'while writing' ? Math.floor(random() * 5) : undefined);
    return listen(end === 'while waiting' ? random() * 40 : Number.POSITIVE_INFINITY);
  }

  /** Goes to the review unless the member is still there. Some leave it all the same, or sign in anew. */
  async function approach(payment: Payment, isAtReview: boolean): Promise<void> {
    if (phone.hasEnded()) {
      await phone.start();
    } else if (chance(0.05)) {
      await phone.signOutAndIn();
    } else if (isAtReview && chance(0.5)) {
      return;
    }
    await phone.fillIn(payment);
  }

  async function send(payment: Payment, told: Wishes): Promise<void> {
    let word: Word | undefined;
    let isUnanswered = false;
    let isTooMuch = payment.amount === TOO_MUCH;
    for (let tries = 0; tries < PATIENCE && word !== 'sent'; tries += 1) {
      await approach(payment, tries > 0 && flow.path === 'transfers/');
      do {
        word = await press(!isUnanswered);
      } while (word === 'warned');
      isUnanswered ||= word !== 'failed';
      if (word === 'failed') {
        const booked = countBookings(await bank.transfers()).get(payment.memo) ?? 0;
        told.lies += booked > told.sent ? 1 : 0;
      }
      if (word === 'failed' && isTooMuch) {
        isTooMuch = false;
        await bank.book({ accountId: payment.from, amount: TOO_MUCH, description: 'Salary' });
      }
    }
    told[word === 'sent' || word === 'failed' ? word : 'unknown'] += 1;
  }

  return {
    async sendAll(count: number): Promise<Wishes[]> {
      const all: Wishes[] = [];
      for (let number = 1; number <= count; number += 1) {
        const [from, to] = chance(0.5) ? ['ada-household', 'ada-checking'] : ['ada-checking', 'ada-household'];
        const isLarge = from === 'ada-household' && chance(0.05);
        const amount = isLarge ? TOO_MUCH : Math.ceil(random() * 50);
        const payment = { from, to, memo: `Payment ${number}`, amount };
        const told = { memo: payment.memo, sent: 0, failed: 0, unknown: 0, lies: 0 };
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
