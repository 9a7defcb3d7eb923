import type { UnknownAction } from '@reduxjs/toolkit';
import isEqual from 'fast-deep-equal';
import { sha256Base64 } from '@/platform/digests';
import {
  actions,
  type JournalEntry,
  type StateWithPaymentJournal,
  selectSamePayment,
} from '../../entities/transfers/paymentJournal';
import { selectUser } from '../../entities/user/selectors';
import type { Action } from '../../requests/action';
import { isRecord } from '../../requests/createRecordReader';
import { createIdempotencyKey } from '../../requests/idempotency';
import { describeUnknown, type PaymentFailure, type PaymentTexts, readPaymentFailure } from './paymentEndings';

export interface PaymentStore {
  getState(): StateWithPaymentJournal & Parameters<typeof selectUser>[0];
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

export function identifyOwner(state: Parameters<typeof selectUser>[0]): string {
  return digest(selectUser(state)?.id);
}

/** The bank knows a warning by its code. Its text tells of the member's accounts, so it is neither sent back nor kept. */
function keepCodes(warnings: unknown): unknown {
  const codes = Array.isArray(warnings) ? warnings.map((warning) => warning?.code) : [];
  return [...new Set(codes)].map((code) => ({ code }));
}

/**
 * Separates what follows from the review from what doesn't: accepted warnings, and what depends on the day on which the
 * payment is asked for.
 */
function readBody({ options, reviewed: [reviewed] = [] }: Action) {
  const body = options?.payload;
  if (!isRecord(body)) {
    return { reviewedFields: body, ownFields: {} };
  }
  const { ignore_warnings, ...fields } = body;
  const isReviewed = ([name, value]: [string, unknown]) => !reviewed || isEqual(value, Reflect.get(reviewed, name));
  const entries = Object.entries(fields);
  return {
    reviewedFields: Object.fromEntries(entries.filter(isReviewed)),
    ownFields: {
      ...Object.fromEntries(entries.filter((entry) => !isReviewed(entry))),
      ...(ignore_warnings !== undefined && { ignore_warnings: keepCodes(ignore_warnings) }),
    },
  };
}

/** One that was sent belongs to that payment for good. */
const usedKeys = new Set<string>();

function chooseKey(given?: string): string {
  const key = given && !usedKeys.has(given) ? given : createIdempotencyKey();
  usedKeys.add(key);
  return key;
}

/** A day that stands alone, or from which on something is repeated. */
const DAY = /^(\d{4}-\d\d-\d\d|DTSTART:\d{8})/;

function selectDays(fields: Record<string, unknown>): Record<string, unknown> {
  return Object.fromEntries(Object.entries(fields).filter(([, value]) => DAY.test(String(value))));
}

/** For the older writes, which have no translations at hand. */
const TEXTS = {
  success: 'Payment sent',
  error: 'Payment could not be sent',
  unknown: describeUnknown((_id, english) => english, 'payment'),
};

/**
 * Writes a payment down before it leaves, with the key under which the bank books it once. Until the member knows what
 * became of it, the same goes out as it went before, to the same address: the bank knows it by its key and its words. It must
 * not leave unless `isWritten`.
 */
export function beginPayment(
  { getState, dispatch }: PaymentStore,
  action: Action,
  texts: PaymentTexts & { unknown: string } = TEXTS,
) {
  const { url, options, reviewed, unique } = action;
  const { reviewedFields, ownFields } = readBody(action);
  const owner = identifyOwner(getState());
  const asked = unique ? [unique] : (reviewed ?? [[options?.method, url, reviewedFields]]);
  const names = asked.map((name) => digest(owner, name));
  const earlier = selectSamePayment(getState(), names);
  const fieldNames = isRecord(reviewedFields) ? Object.keys(reviewedFields) : [];
  // Of what never reached the books nothing holds any longer, and it tells nothing of an attempt that may have.
  const booked = earlier?.outcome === 'unsent' ? undefined : earlier;
  const wording = unique && digest(owner, reviewedFields);
  const sent = booked ?? {
    names,
    idempotencyKey: earlier?.idempotencyKey ?? chooseKey(options?.idempotencyKey),
    url: reviewed && url,
    fieldNames,
    ownFields,
    isUnique: unique !== undefined,
    wording,
  };
  // If the bank has never heard of it, nothing may begin on a day that has passed.
  const days = booked?.url === url && !booked.isKnown ? selectDays(ownFields) : {};
  const read = () => getState().paymentJournal[sent.idempotencyKey];

  let isKnown = booked?.isKnown;
  let written: JournalEntry | undefined;
  const write = (outcome: JournalEntry['outcome'], message: string) => {
    const result = dispatch(actions.write({ ...sent, owner, isKnown, outcome, message, toldAt: undefined }));
    written = read();
    return !(result instanceof Error);
  };
  const { unknown } = texts;
  // Whatever happens from now on, nobody can say more than this until there is an answer.
  const isWritten = write('unknown', unknown);
  if (!isWritten) {
    dispatch(actions.takeBack({ key: sent.idempotencyKey, earlier }));
  }

  const readField = (name: string) => Reflect.get({ ...reviewed?.[0], ...Object(reviewedFields) }, name);
  // Whoever corrects a payment hasn't accepted what the bank may warn of now.
  const restFields = sent.wording === wording ? { ...sent.ownFields, ...days } : ownFields;
  const payload = isRecord(reviewedFields)
    ? { ...Object.fromEntries(sent.fieldNames.map((name) => [name, readField(name)])), ...restFields }
    : reviewedFields;
  return {
    isWritten,
    action: { ...action, url: sent.url ?? url, options: { ...options, payload, idempotencyKey: sent.idempotencyKey } },

    /**
     * Takes the answer to this very request, and gives the bank's refusal if it is one. Whoever stands between the phone and
     * the bank may say "OK" as well.
     */
    succeed(reply: unknown): string | undefined {
      if (!isRecord(reply)) {
        throw new Error('The reply to a payment is no record.', { cause: typeof reply });
      }
      const refusal = texts.readRefusal?.(reply);
      write(refusal ? 'refused' : 'done', refusal ?? texts.success);
      return refusal;
    },

    /** Says what became of a payment that never left, or whose request has failed. Never rejects. */
    async fail(error?: unknown): Promise<PaymentFailure & { message: string }> {
      if (!isWritten) {
        const [outcome, message] = booked ? (['unknown', unknown] as const) : (['unsent', texts.error] as const);
        return { outcome, warnings: [], message, isUnwritten: true };
      }
      const failure = await readPaymentFailure(error);
      const open = (failure.isKnown && texts.known) || unknown;
      if (failure.isKnown) {
        isKnown = true;
        write('unknown', open);
      }
      if (failure.outcome === 'unknown' || (failure.outcome === 'unsent' && booked)) {
        return { outcome: 'unknown', warnings: [], message: open };
      }
      write(failure.outcome === 'unsent' ? 'unsent' : 'refused', texts.error);
      return { ...failure, message: failure.message || texts.error };
    },

    /** The member has read what became of it. They may have asked for the same once more since. */
    tell(): void {
      if (read() === written) {
        dispatch(actions.tell(sent.idempotencyKey));
      }
    },
  };
}
