import { days } from '@/ui/drawers';
import { isBusinessDay } from '../practice-bank/server/businessDays';
import type { RunningBank } from '../practice-bank/startBank';
import { countBookings, type ExpectedPayment } from './books';
import { advanceClock, advanceToMidnight, realNow, setClockError, trueNow, writeLine } from './clock';
import { type Flow, getPhotographName, type Payment } from './flows';
import { createPhone, until, type Word, wait } from './phone';
import { CALM, createClockError, createConditions, describeConditions, type Random } from './weather';

/** Amount that exceeds the account's balance. The test books a salary after the first attempt was rejected. */
const TOO_MUCH = 500000;

/** Amount that exceeds the bank's limit for a check deposit. */
const MISTYPED = 1234500;

/** Maximum number of attempts per payment. */
const PATIENCE = 8;

/** Time in which the app records that the member has read a result. */
const GLANCE_MS = 20;

const HOUR_MS = 60 * 60 * 1000;

/** Time after which the bank has processed even delayed requests. */
const LONGEST_DELAY_MS = 600;

const isClosed = (day: Date) => !isBusinessDay(days.toDateString(day));

/** Simulates a member who sends payments despite failures, and records the results that the app shows. */
export function createMember(flow: Flow, bank: RunningBank, random: Random) {
  const chance = (probability: number) => random() < probability;
  let weather = CALM;
  let willConfirm = true;
  /** Real time at which the bank has processed the last delayed request. */
  let delayedUntil = 0;
  const all: ExpectedPayment[] = [];
  /** Returns how often the bank has booked the current payment. */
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
      if (disturbance?.delayMs) {
        delayedUntil = realNow() + LONGEST_DELAY_MS;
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

  /** Must be called before the clock jumps. Otherwise a delayed request could arrive after its key has expired. */
  const awaitDelayedRequest = () => wait(Math.max(0, delayedUntil - realNow()));

  /** Waits for a result. Returns undefined if the app ends first, or after `endsAfterMs`. */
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
      await awaitDelayedRequest();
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
      // The result may be recorded as read before it has rendered, so the member looks again.
      await wait(GLANCE_MS);
      word = phone.read();
    } else if (end === 'while writing') {
      // Waits first, because the app may also end while it records that the member has read the result.
      await wait(GLANCE_MS);
      phone.stopEnding();
    }
    return word === 'warned' && phone.hasEnded() ? undefined : word;
  }

  async function stay(): Promise<void> {
    await phone.stay();
    await wait(GLANCE_MS);
  }

  /** Changes the phone's clock, but not the bank's. */
  async function setClock(wrongMs: number): Promise<void> {
    await awaitDelayedRequest();
    setClockError(wrongMs);
    note(`the phone's clock is now wrong by ${wrongMs / HOUR_MS} hours`);
    await bank.setClock(new Date(trueNow()));
    if (!phone.hasEnded()) {
      await stay();
    }
  }

  /** Sometimes changes the clock before the next press. `stay` then prevents the session from expiring. */
  async function pass({ amount }: Payment): Promise<void> {
    if (weather.isMidnight) {
      await awaitDelayedRequest();
      // Leaves a minute before midnight, because filling in the form can take long on a busy machine.
      advanceToMidnight(60_000, chance(0.5) ? isClosed : undefined);
      await stay();
    } else if (chance(flow.toldBy === 'photograph' ? 0.15 : 0.03)) {
      await awaitDelayedRequest();
      advanceClock(2 * HOUR_MS);
      await stay();
    } else if (chance(0.15)) {
      // With a wrong clock, a transfer above the balance could be scheduled, which the bank wouldn't reject.
      await setClock(amount < TOO_MUCH ? createClockError(random) : 0);
    }
  }

  /** Sends a payment until the app reports success, but at most `PATIENCE` times. */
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
      // Without a new result, the previous result still applies.
      word = news ?? word;
      heardAt = trueNow();
      isUnanswered ||= news !== 'failed';
      const booked = await countBooked();
      told.lies += news === 'failed' && booked > told.sent ? 1 : 0;
      note(`the member hears ${news ? `"${news}"` : 'nothing'}, and the bank has it ${booked} times`);
    };
    /** Restarts the app if it has ended, or sometimes signs in again. The app can then report an earlier result. */
    const open = async (isOldNews = false) => {
      const news = phone.hasEnded() ? await phone.start() : chance(0.05) ? await phone.signOutAndIn() : undefined;
      if (news && !isOldNews) {
        await hear(news);
      }
      await wait(GLANCE_MS);
    };

    for (let tries = 0; tries < PATIENCE; tries += 1) {
      // Before the first press, a result can only belong to an earlier payment.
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
        // After an hour, the member checks the transaction history before a retry, and takes new photos.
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
          // A retry of the same check or bill can have a different amount, or the first amount again.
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
        // The member makes the same payment again, which must be booked a second time, even after a restart.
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
    /** Stops at the first payment that throws an error. */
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
