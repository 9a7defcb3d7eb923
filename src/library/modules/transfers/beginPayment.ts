import type { UnknownAction } from '@reduxjs/toolkit';
import { format } from 'date-fns/format';
import { sha256Base64 } from '@/platform/digests';
import {
  actions,
  type JournalEntry,
  type StateWithPaymentJournal,
  selectDoubts,
} from '../../entities/transfers/paymentJournal';
import { isRefusedPayment } from '../../entities/transfers/transferState';
import { selectUser } from '../../entities/user/selectors';
import type { Action } from '../../requests/action';
import { readBankTime } from '../../requests/bankTime';
import { isRecord } from '../../requests/createRecordReader';
import { createIdempotencyKey } from '../../requests/idempotency';
import type { Cents } from '../../utils/money';
import { describeUnknown, type PaymentFailure, type PaymentTexts, readPaymentFailure } from './paymentEndings';

type State = StateWithPaymentJournal & Parameters<typeof selectUser>[0];

export interface PaymentStore {
  getState(): State;
  dispatch(action: UnknownAction): unknown;
}

/** More than any form takes. */
const LONGEST_TEXT = 4096;

/** Photographs are told apart by a thousand of their letters. To digest them whole, a phone takes a second. */
function shorten(_name: string, value: unknown): unknown {
  if (typeof value !== 'string' || value.length <= LONGEST_TEXT) {
    return value;
  }
  const step = value.length / 1000;
  return value.length + Array.from({ length: 1000 }, (_, index) => value[Math.floor(index * step)]).join('');
}

/** Stands for somebody, or for what they asked for, and tells nothing of either. */
function digest(...parts: unknown[]): string {
  return sha256Base64(JSON.stringify(parts, shorten));
}

export function identifyOwner(state: State): string {
  return digest(selectUser(state)?.id);
}

/** The bank knows a warning by its code. Its text tells of the member's accounts, so it is neither sent back nor kept. */
function keepCodes(warnings: unknown): object[] {
  const codes = Array.isArray(warnings) ? warnings.map((warning) => warning?.code) : [];
  return [...new Set(codes)].map((code) => ({ code }));
}

/** What a payment says, besides the warnings that were accepted. */
function readBody({ options }: Action): { payload: object; acceptedWarnings?: object[] } {
  const { ignore_warnings, ...payload } = Object(options?.payload);
  return { payload, acceptedWarnings: ignore_warnings && keepCodes(ignore_warnings) };
}

/** What the payment moves, unless nobody could mean another one by the same amount. */
function readAmount({ amountCents, unique, options }: Action): Cents | undefined {
  const amount = amountCents ?? Object(options?.payload).amount;
  return unique || typeof amount !== 'number' ? undefined : amount;
}

/** One that was sent belongs to that payment for good. */
const usedKeys = new Set<string>();

function chooseKey(given?: string): string {
  const key = given && !usedKeys.has(given) ? given : createIdempotencyKey();
  usedKeys.add(key);
  return key;
}

/** Whom the money is for, where that is told by an id. Each kind of payment has a word of its own for it. */
function readReceiver({ url, options }: Action): string {
  const { to_account_id, to_account, account_uuid, payee_id, friend, recipient } = Object(options?.payload);
  return to_account_id ?? to_account ?? account_uuid ?? payee_id ?? friend ?? recipient ?? url.split('/')[0];
}

function describe(state: State, action: Action) {
  const { url, unique, shown } = action;
  const { payload, acceptedWarnings } = readBody(action);
  const owner = identifyOwner(state);
  const amountCents = readAmount(action);
  const wording = digest(owner, url, payload, shown);
  const only = digest(owner, unique ? [url, unique] : wording);
  return {
    likeness: amountCents === undefined ? only : digest(owner, amountCents, readReceiver(action)),
    wording,
    acceptedWarnings,
    request: amountCents === undefined ? undefined : { url, payload },
  };
}

/** By one of these an older version wrote the same payment down. */
function listOlderNames(state: State, action: Action): string[] {
  const { payload } = readBody(action);
  const names = [payload, [action.options?.method, action.url, payload], action.unique];
  return names.map((name) => digest(identifyOwner(state), name));
}

/**
 * The payments that this one may repeat, because nobody knows what became of them, and the one that it seems to be. Without an
 * amount it surely is: there is only one, such as a photographed check. Otherwise its member could mean another.
 */
export function findDoubts(state: State, action: Action) {
  const { likeness, wording } = describe(state, action);
  const amountCents = readAmount(action);
  const doubts = selectDoubts(state, [likeness, ...listOlderNames(state, action)]);
  const same = doubts.find((doubt) => amountCents === undefined || (doubt.wording ?? wording) === wording);
  return { amountCents, wording, doubts, same };
}

/** A day that stands alone, or from which on something is repeated. */
const DAY = /^(\d{4}-\d\d-\d\d$|DTSTART:\d{8})/;

/** Whether a payment was planned for a day that has passed. */
function isLate(payload: object): boolean {
  const today = format(readBankTime(), 'yyyyMMdd');
  const days = Object.values(payload).filter((value) => DAY.test(String(value)));
  return days.some((day) => day.replace(/\D/g, '').slice(0, today.length) < today);
}

/** What leaves: a payment that is repeated says what it said before, since the bank knows it by its key and its words. */
function chooseWords(action: Action, newWording: string, earlier?: JournalEntry) {
  const { request, wording, acceptedWarnings, isKnown } = earlier ?? {};
  const own = { url: action.url, ...readBody(action), isAsReviewed: true };
  if (wording === newWording) {
    return { ...own, acceptedWarnings };
  }
  // If the bank has never heard of it, it begins on the day that its member has seen now.
  const isAsItLeft = request && (isKnown || !isLate(request.payload));
  return isAsItLeft ? { ...request, acceptedWarnings, isAsReviewed: false } : own;
}

/** For the older writes, which have no translations at hand. */
const TEXTS = {
  success: 'Payment sent',
  error: 'Payment could not be sent',
  unknown: describeUnknown((_id, english) => english, 'payment'),
};

/**
 * Writes a payment down before it leaves, with the key under which the bank books it once. An earlier one, if it is meant,
 * leaves once more as it did. Nothing must leave unless `isWritten`.
 */
export function beginPayment(
  { getState, dispatch }: PaymentStore,
  action: Action,
  texts: PaymentTexts & { unknown: string } = TEXTS,
  earlier?: JournalEntry,
) {
  const described = describe(getState(), action);
  const { url, payload, acceptedWarnings, isAsReviewed } = chooseWords(action, described.wording, earlier);
  const idempotencyKey = earlier?.idempotencyKey ?? chooseKey(action.options?.idempotencyKey);
  const owner = identifyOwner(getState());
  const entry = { ...described, writtenAt: readBankTime(), ...earlier, idempotencyKey, owner };
  const read = () => getState().paymentJournal[idempotencyKey];

  let isKnown = earlier?.isKnown;
  let written: JournalEntry | undefined;
  const write = (outcome: JournalEntry['outcome'], message: string) => {
    const result = dispatch(actions.write({ ...entry, isKnown, outcome, message }));
    written = read();
    return !(result instanceof Error);
  };
  const { unknown } = texts;
  // Whatever happens from now on, nobody can say more than this until there is an answer.
  const isWritten = write('unknown', unknown);
  const takeBack = () => dispatch(actions.takeBack({ key: idempotencyKey, earlier }));
  if (!isWritten) {
    takeBack();
  }

  const body = { ...payload, ...(acceptedWarnings && { ignore_warnings: acceptedWarnings }) };
  const options = { ...action.options, payload: action.options?.payload && body, idempotencyKey };
  return {
    isWritten,
    idempotencyKey,
    /** Otherwise an earlier payment leaves in its own words. */
    isAsReviewed,
    /** An earlier payment leaves in the words of this one. */
    isReworded: isAsReviewed && earlier?.request !== undefined && earlier.wording !== described.wording,
    action: { ...action, url, options },
    /** For what was stopped before the bank had taken it, and whose member knows why. */
    takeBack,

    /**
     * Takes the answer to this very request, and gives the bank's refusal if it is one. Whoever stands between the phone and
     * the bank may say "OK" as well.
     */
    succeed(reply: unknown): string | undefined {
      if (!isRecord(reply)) {
        throw new Error('The reply to a payment is no record.', { cause: typeof reply });
      }
      const { isRefused = isRefusedPayment, refused = texts.error } = texts;
      const refusal = isRefused(reply) ? refused : undefined;
      write(refusal ? 'refused' : 'done', refusal ?? texts.success);
      return refusal;
    },

    /** Says what became of a payment that never left, or whose request has failed. Never rejects. */
    async fail(error?: unknown): Promise<PaymentFailure & { message: string }> {
      if (!isWritten) {
        const [outcome, message] = earlier ? (['unknown', unknown] as const) : (['unsent', texts.error] as const);
        return { outcome, warnings: [], message, isUnwritten: true };
      }
      const failure = await readPaymentFailure(error);
      const open = (failure.isKnown && texts.known) || unknown;
      if (failure.isKnown) {
        isKnown = true;
        write('unknown', open);
      }
      if (failure.outcome === 'unknown' || (failure.outcome === 'unsent' && earlier)) {
        return { outcome: 'unknown', warnings: [], message: open, isKnown };
      }
      // Whoever stands in front of the books may say as much, and knows nothing of the first attempt.
      if (failure.isPlain && earlier) {
        return { ...failure, outcome: 'unknown', message: [failure.message, open].filter(Boolean).join(' ') };
      }
      write(failure.outcome === 'unsent' ? 'unsent' : 'refused', texts.error);
      return { ...failure, message: failure.message || texts.error };
    },

    /** The member has read what became of it. They may have asked for the same once more since. */
    tell(): void {
      if (read() === written) {
        dispatch(actions.tell(idempotencyKey));
      }
    },
  };
}
