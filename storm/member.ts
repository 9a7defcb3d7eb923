import { days } from '@/ui/drawers';
import { isBusinessDay } from '../practice-bank/server/businessDays';
import type { RunningBank } from '../practice-bank/startBank';
import { countBookings, type ExpectedPayment } from './books';
import { advanceClock, advanceToMidnight, realNow, setClockError, trueNow, writeLine } from './clock';
import { type Flow, getPhotographName, type Payment } from './flows';
import { createPhone, until, type Word, wait } from './phone';
import { CALM, createClockError, createConditions, describeConditions, type Random } from './weather';

/** More than the account ever holds. The first try is refused, and then the salary comes. */
const TOO_MUCH = 500000;

/** More than the bank takes on a photographed check. */
const MISTYPED = 1234500;

/** How often a member tries before they believe what they are told. */
const PATIENCE = 8;

/** Before their next step a person takes longer than the application needs to know that they have read the news. */
const GLANCE_MS = 20;

const HOUR_MS = 60 * 60 * 1000;

/** By then the bank has turned to everything that has reached it. */
const LONGEST_DELAY_MS = 600;

const isClosed = (day: Date) => !isBusinessDay(days.toDateString(day));

/** Sends money through the storm as a person would, and remembers what they were told. */
export function createMember(flow: Flow, bank: RunningBank, random: Random) {
  const chance = (probability: number) => random() < probability;
  let weather = CALM;
  let willConfirm = true;
  const all: ExpectedPayment[] = [];
  /** How often the bank has the payment that the member is at. */
  const countBooked = async () => (await countBookings(bank, flow)).get(all.at(-1)?.name ?? '') ?? 0;
  const isBooked = async () => (await countBooked()) > (all.at(-1)?.sent ?? 0);
  const isInHistory = () => wait(LONGEST_DELAY_MS).then(isBooked);
  const note = (event: string) => all.at(-1)?.history.push(writeLine(event));

  const phone = createPhone(
    flow,
    async (path) => {
      const { disturbance, isForestalled } = weather;
      weather = CALM;
      if (isForestalled) {
        await flow.forestall?.(path);
      }
      if (disturbance) {
        await bank.disturb({ path, method: 'POST', ...disturbance });
      }
    },
    async () => {
      if (!willConfirm) {
        throw new Error('The member has closed the question.');
      }
    },
    isInHistory,
    note,
  );

  /** Waits for news, of which there are none when the application ends first. */
  async function listen(endsAfterMs: number): Promise<Word | undefined> {
    const start = realNow();
    const isOver = () => phone.hasEnded() || realNow() - start >= endsAfterMs;
    const news = await until('for news', () => phone.read() ?? (isOver() ? 'none' : undefined));
    return news === 'none' ? undefined : news;
  }

  async function press(): Promise<Word | undefined> {
    const { end, isPutAway, isMidnight, identity, room, isSessionOver } = weather;
    const times = isSessionOver || chance(0.7) ? 1 : 2;
    note(`the member presses ${times === 1 ? 'once' : 'twice'}; weather: ${describeConditions(weather)}`);
    willConfirm = identity !== 'closed';
    if (isSessionOver) {
      advanceClock(HOUR_MS / 2);
      await phone.press(times, {});
      await wait(GLANCE_MS);
      return phone.signOutAndIn();
    }
    if (isMidnight) {
      advanceToMidnight(10);
    }
    const writesLeft = end === 'while writing' ? Math.floor(random() * 12) : undefined;
    await phone.press(times, { writesLeft, room });
    if (isPutAway) {
      await phone.putAway(random() * 60);
    }
    let word = await listen(end ? random() * 40 : Number.POSITIVE_INFINITY);
    if (word) {
      phone.makeRoom();
    }
    if (!word && end === 'signed out') {
      return phone.signOutAndIn();
    }
    if (!word) {
      phone.end();
      // What the application counts as read may only just have been drawn.
      await wait(GLANCE_MS);
      word = phone.read();
    } else if (end === 'while writing') {
      // That the news were read is written down too.
      await wait(GLANCE_MS);
      phone.stopEnding();
    }
    return word === 'warned' && phone.hasEnded() ? undefined : word;
  }

  async function stay(): Promise<void> {
    await phone.stay();
    await wait(GLANCE_MS);
  }

  /** Sets the phone's clock, which the bank doesn't notice. */
  async function setClock(wrongMs: number): Promise<void> {
    setClockError(wrongMs);
    note(`the phone's clock is now wrong by ${wrongMs / HOUR_MS} hours`);
    await bank.setClock(new Date(trueNow()));
    if (!phone.hasEnded()) {
      await stay();
    }
  }

  /** Lets some time pass before the next press. The session would be over by then, but for the member's taps. */
  async function pass({ amount }: Payment): Promise<void> {
    if (weather.isMidnight) {
      // Filling in the form may take that long on a busy machine.
      advanceToMidnight(60_000, chance(0.5) ? isClosed : undefined);
      await stay();
    } else if (chance(flow.toldBy === 'photograph' ? 0.15 : 0.03)) {
      advanceClock(2 * HOUR_MS);
      await stay();
    } else if (chance(0.15)) {
      // On the day before, a transfer is planned, and the bank tells nobody when there is not enough money on its day.
      await setClock(amount < TOO_MUCH ? createClockError(random) : 0);
    }
  }

  /** Sends one payment until the member knows that it was sent, or has no patience left. */
  async function send(wanted: Payment, told: ExpectedPayment): Promise<void> {
    const isPhotographed = flow.toldBy === 'photograph';
    const first = isPhotographed && chance(0.2) ? { ...wanted, amount: MISTYPED } : wanted;
    let payment = first;
    let mustFillIn = false;
    let word: Word | undefined;
    let heardAt = trueNow();
    let isUnanswered = false;
    let isTooMuch = payment.amount === TOO_MUCH;
    const hear = async (news: Word | undefined) => {
      // Where nothing is new, what they heard before still holds.
      word = news ?? word;
      heardAt = trueNow();
      isUnanswered ||= news !== 'failed';
      const booked = await countBooked();
      told.lies += news === 'failed' && booked > told.sent ? 1 : 0;
      note(`the member hears ${news ? `"${news}"` : 'nothing'}, and the bank has it ${booked} times`);
    };
    /** Starts the application if it has ended, or signs in anew, and hears what there is to tell. */
    const open = async (isOldNews = false) => {
      const news = phone.hasEnded() ? await phone.start() : chance(0.05) ? await phone.signOutAndIn() : undefined;
      if (news && !isOldNews) {
        await hear(news);
      }
      await wait(GLANCE_MS);
    };

    for (let tries = 0; tries < PATIENCE; tries += 1) {
      // What the member reads before their first press is about another payment.
      await open(tries === 0);
      if (tries === 0) {
        await phone.beginAnother();
        await wait(GLANCE_MS);
      }
      weather = createConditions(random, !isUnanswered);
      if (word !== 'sent') {
        await pass(payment);
        const latest = tries > 0 ? phone.recall() : undefined;
        await (latest && latest !== word && hear(latest));
      }
      if ((isPhotographed || flow.isUnique) && word !== 'sent' && isUnanswered && trueNow() - heardAt >= HOUR_MS) {
        // Whoever comes back to it later looks at their history first, as they were told to, and takes new photographs.
        word = (await isInHistory()) ? 'sent' : word;
        mustFillIn = true;
        payment = { ...payment, retakes: tries };
      }
      if (word === 'sent') {
        break;
      }
      if (tries === 0 || mustFillIn || !phone.isAtReview() || chance(0.5)) {
        mustFillIn = false;
        if (isPhotographed && chance(0.3)) {
          // They have misread the amount, or enter the first one again to hear what became of it.
          payment = { ...payment, amount: chance(0.5) ? first.amount : wanted.amount + tries };
        }
        note(`the member fills in ${payment.amount} for ${payment.date}${payment.isMonthly ? ', monthly' : ''}`);
        await phone.fillIn(payment);
      }
      let news = await press();
      while (news === 'warned') {
        weather = { ...createConditions(random, !isUnanswered), isMidnight: false };
        news = await press();
      }
      await hear(news);
      if (news === 'failed' && payment.amount === MISTYPED) {
        payment = { ...payment, amount: wanted.amount };
        mustFillIn = true;
      }
      if (news === 'failed' && isTooMuch) {
        isTooMuch = false;
        await bank.book({ accountId: payment.from, amount: TOO_MUCH, description: 'Salary' });
      }
    }
    if (phone.hasEnded() && word !== 'sent') {
      await open();
    }
    told.untold += !word && (await isBooked()) ? 1 : 0;
    told[word === 'sent' || word === 'failed' ? word : 'unknown'] += 1;
  }

  async function sendEach(count: number): Promise<void> {
    for (let number = 1; number <= count; number += 1) {
      const { toldBy = 'memo' } = flow;
      const isPlanned = chance(0.1);
      const isMonthly = toldBy === 'memo' && chance(0.1);
      const [from, to] =
        isPlanned || isMonthly || toldBy !== 'memo' || chance(0.5)
          ? ['ada-checking', 'ada-household']
          : ['ada-household', 'ada-checking'];
      const isLarge = from === 'ada-household' && chance(0.05);
      if (isLarge) {
        await setClock(0);
      }
      const amount = toldBy === 'amount' ? number : isLarge ? TOO_MUCH : Math.ceil(random() * 50);
      const date = isPlanned ? days.tomorrow() : days.today();
      const payment = { from, to, memo: `Payment ${number}`, amount, date, isMonthly };
      const name = { memo: payment.memo, amount: String(amount), photograph: getPhotographName(payment) }[toldBy];
      const told = { name, sent: 0, failed: 0, unknown: 0, lies: 0, untold: 0, history: [] };
      all.push(told);
      await send(payment, told);
      if (told.sent > 0 && toldBy !== 'photograph' && !flow.isUnique && chance(0.1)) {
        // The same once more is another payment, also after an end at the very moment of the good news.
        if (chance(0.5)) {
          phone.end();
        }
        await send({ ...payment }, told);
      }
    }
    phone.end();
    await phone.start();
    phone.end();
  }

  return {
    /** Ends with the first payment that leads nowhere. */
    async sendAll(count: number): Promise<ExpectedPayment[]> {
      try {
        await sendEach(count);
      } catch (error) {
        Object.assign(all.at(-1) ?? {}, { error });
      }
      return all;
    },
  };
}
