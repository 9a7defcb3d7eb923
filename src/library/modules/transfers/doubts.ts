import type { UnknownAction } from '@reduxjs/toolkit';
import {
  actions,
  hashParts,
  hashUserId,
  isIdempotencyKeyExpired,
  type JournalEntry,
  type StateWithPaymentJournal,
  selectPossibleDuplicates,
} from '../../entities/transfers/paymentJournal';
import { selectUser } from '../../entities/user/selectors';
import { parseRule } from '../../models/TransferSchedule';
import type { Action } from '../../requests/action';
import type { Cents } from '../../utils/money';

type State = StateWithPaymentJournal & Parameters<typeof selectUser>[0];

export interface PaymentStore {
  getState(): State;
  dispatch(action: UnknownAction): unknown;
}

/** Only encoded photos are longer than this. */
const LONGEST_TEXT = 4096;

/** Shortens an encoded photo to 1000 sample characters, because hashing the whole photo takes about a second. */
function sampleLongText(_name: string, value: unknown): unknown {
  if (typeof value !== 'string' || value.length <= LONGEST_TEXT) {
    return value;
  }
  const step = value.length / 1000;
  return value.length + Array.from({ length: 1000 }, (_, index) => value[Math.floor(index * step)]).join('');
}

/** Returns undefined for unique payments, such as a check deposit, which are identified by their photos. */
function getAmount({ amountCents, unique, options }: Action): Cents | undefined {
  const amount = amountCents ?? Object(options?.payload).amount;
  return unique || typeof amount !== 'number' ? undefined : amount;
}

/**
 * Returns the recipient's id. For a wire, it is the beneficiary's name, so that a wire with a corrected account number
 * still counts as a possible duplicate.
 */
export function getReceiverId(payment?: unknown): string | undefined {
  const { to_account_id, to_account, account_uuid, payee_id, friend, recipient, fedwire_template, beneficiary_name } =
    Object(payment);
  const account = to_account_id ?? to_account ?? account_uuid;
  return account ?? payee_id ?? friend ?? recipient ?? fedwire_template ?? beneficiary_name;
}

/** Returns the fields that identify a payment in the journal. */
export function createPaymentFingerprints(state: State, action: Action) {
  const { url, unique, shown, options } = action;
  const { ignore_warnings: acceptedWarnings, ...payload } = Object(options?.payload);
  const owner = hashUserId(selectUser(state)?.id);
  const amountCents = getAmount(action);
  const wording = hashParts([owner, url, payload, shown], sampleLongText);
  const only = unique ? hashParts([owner, url, unique], sampleLongText) : wording;
  const receiver = getReceiverId(payload) ?? url.split('/')[0];
  return {
    likeness: amountCents === undefined ? only : hashParts([owner, amountCents, receiver]),
    wording,
    acceptedWarnings,
    setting: hashParts([url, shown]),
    request: amountCents === undefined ? undefined : { url, payload },
    owner,
  };
}

/**
 * Returns earlier payments that the new one may duplicate, because the member doesn't know their outcome. If a
 * `repeatable` payment is retried, the bank books it only once. A retry of a `past` payment could be booked again.
 * `same` is the repeatable payment with identical data or, for a check deposit, with the same photos.
 */
export function findPossibleDuplicates(state: State, action: Action) {
  const amountCents = getAmount(action);
  const { likeness, wording, setting } = createPaymentFingerprints(state, action);
  const doubts = selectPossibleDuplicates(state, likeness);
  const canRepeat = (doubt: JournalEntry) =>
    amountCents === undefined || (!doubt.isKnown && !isIdempotencyKeyExpired(doubt) && doubt.setting === setting);
  const repeatable = doubts.filter(canRepeat);
  return {
    amountCents,
    wording,
    repeatable,
    past: doubts.filter((doubt) => !canRepeat(doubt)),
    same: repeatable.find((doubt) => amountCents === undefined || doubt.wording === wording),
  };
}

/** Returns a key that distinguishes scheduled payments with the same amount and recipient. */
function createScheduledPaymentKey(plan: unknown): string {
  const { from_account_id, institution_account, memo, recurring_rule, expected_arrival_date } = Object(plan);
  const time = expected_arrival_date ?? parseRule(recurring_rule)?.toString();
  return JSON.stringify([from_account_id ?? institution_account, memo || '', time]);
}

/** Returns "transfers/scheduled" for "transfers/scheduled/?offset=0". */
const getPath = (url: string) => url.split('?')[0]?.replace(/\/$/, '');

/**
 * Removes a scheduled payment from the possible duplicates after the member has edited or deleted it. If the change may
 * have failed (`isSure` is false) or no entry matches, all similar payments are marked as unsafe to retry. `listUrl` is
 * the URL of the list that contained `plan`.
 */
export function clearPossibleDuplicatesOf(
  { getState, dispatch }: PaymentStore,
  listUrl: string,
  plan: object,
  isSure: boolean,
): void {
  const { likeness } = createPaymentFingerprints(getState(), { url: listUrl, options: { payload: plan } });
  const doubts = selectPossibleDuplicates(getState(), likeness).filter(
    ({ request }) => !request || getPath(request.url) === getPath(listUrl),
  );
  // A payment that was sent without a source account is compared as if it contained the one chosen by the bank.
  const { from_account_id } = Object(plan);
  const made = doubts.filter(
    ({ request }) =>
      request && createScheduledPaymentKey({ from_account_id, ...request.payload }) === createScheduledPaymentKey(plan),
  );
  dispatch(isSure && made.length > 0 ? actions.letGo(made.slice(0, 1)) : actions.distrust(doubts));
}
